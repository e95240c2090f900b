#include <gtest/gtest.h>

#include <algorithm>
#include <string_view>

#include "Engine/Node.h"

// child(tag) finds only one of two siblings that share a tag. So a test fails when a screen or a popup gets new
// siblings that do.

namespace {

constexpr struct {
    std::string_view owner;  // className()
    int first, last;         // tags
} kKnown[] = {
    {"BoardView", 22, 38},     // effects and markers, which disappear by themselves
    {"AnimalSelect", 33, 44},  // an animal and the button over it
    {"JungsukScene", 9, 9},    // lines of text
};
constexpr int kFrameTags = 3;  // of every popup: frame, title and the close button, which answers as "Cancel" does

std::string_view OwnerOf(const Node& node) {
    const std::string_view name = node.className();
    const bool plain = name == "Node" || name == "Layer";  // these only hold others together
    return plain && node.parent() ? OwnerOf(*node.parent()) : name;
}

void Tell(const Node& parent, const Node& child, const Node& sibling) {
    const int tag = child.tag();
    const std::string_view owner = OwnerOf(parent);
    const auto is_it = [&](const auto& known) {
        return known.owner == owner && tag >= known.first && tag <= known.last;
    };
    if ((parent.className() == std::string_view("Layer") && tag <= kFrameTags) || std::ranges::any_of(kKnown, is_it))
        return;
    ADD_FAILURE() << "Two siblings of " << owner << " have the tag " << tag << ": " << sibling.className() << " "
                  << sibling.describe() << " and " << child.className() << " " << child.describe();
}

const bool watching = (Node::onTwin = Tell) != nullptr;

}  // namespace
