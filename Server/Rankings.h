#pragma once

class World;

void TickRankings(World& world, double now);  // puts the players in order once a minute
