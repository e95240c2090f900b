#pragma once

#include "UI/NodeFactory.h"

enum class CrestSize { Small, Middle, Big };

// The sign of fame title 1 to 10, where `place` says. Null for any other number.
Sprite* Make_Crest(Node* parent, int title, CrestSize size, SpriteSpec place);
