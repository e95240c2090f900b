#pragma once

class World;

void TickRankings(World& world, double now);  // once a minute: updates all places, and the clients' table
