#pragma once

#include <map>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

// Skeletal animations: bones that carry pictures and each other, and keys that move them.
//
// An atlas is a text with one region on each line: its name and its picture's file. A skeleton is a list of lists,
//
//   [[[parent, region], ...], [[animation, [bone, seconds, x, y, degrees, scale], ...], ...]]
//
// in which bones are counted from 0, a parent stands before its children (-1: none), an empty region is no picture, and
// the keys of a bone follow each other in time. It is written as JSON, or as bytes: '[' and ']' around a list, 'f'
// before the four bytes of a float, 's' and a byte for the length before a text.

using Atlas = std::map<std::string, std::string>;  // pictures by region
std::optional<Atlas> ReadAtlas(std::string_view text, const std::string& folder);

struct Skeleton {
    struct Bone {
        int parent;
        std::string picture;
    };
    struct Pose {
        float x = 0, y = 0, degrees = 0, scale = 1;
    };
    struct Key {
        int bone;
        float seconds;
        Pose pose;
    };
    std::vector<Bone> bones;
    std::map<std::string, std::vector<Key>> animations;
    float scale = 1;
};
std::optional<Skeleton> ReadSkeleton(std::string_view data, bool json, const Atlas& atlas, float scale);
