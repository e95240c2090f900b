#pragma once

#include "UI/NodeFactory.h"

enum class CrestSize { Small, Middle, Big };

// The sign of fame title 1 to 10, where `place` says. Null for any other number.
Sprite* Make_Crest(Node* parent, int title, CrestSize size, SpriteSpec place);
// The star that tells how strong a 9 dan is, 1 to 5. Null for any other number.
Sprite* Make_Star(Node* parent, int stars, SpriteSpec place);
