/*
 * Turns atlas text and skeleton data into the header's structures, or into nothing at the first
 * flaw. ReadAtlas comes first, as ReadSkeleton checks its regions against the atlas. Read builds
 * one tree of Value from either JSON or bytes, and ReadSkeleton then checks the tree's shape and
 * indices while copying it out.
 */
#include "UI/Skeleton.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstring>
#include <sstream>

#include "UI/NodeFactory.h"

std::optional<Atlas> ReadAtlas(std::string_view text, const std::string& folder) {
    Atlas atlas;
    std::istringstream words{std::string(text)};
    for (std::string region, file; words >> region;) {
        if (!(words >> file)) return std::nullopt;
        atlas[region] = folder.empty() || folder.ends_with('/') ? folder + file : folder + "/" + file;
        if (!Sprite::create(atlas[region])) return std::nullopt;
    }
    return atlas;
}

namespace {

// A number, a text or a list
struct Value {
    float number = 0;
    std::string text{};
    std::vector<Value> list{};
};

bool Take(std::string_view& rest, char sign, bool json) {
    // JSON may have blanks and commas before a sign, so commas are optional. In the binary form
    // nothing is skipped, since a byte equal to a blank can be part of a float.
    if (json) rest.remove_prefix(std::min(rest.find_first_not_of(" \t\r\n,"), rest.size()));
    if (!rest.starts_with(sign)) return false;
    rest.remove_prefix(1);
    return true;
}

bool ReadJsonWord(std::string_view& rest, Value& value) {
    if (Take(rest, '"', true)) {
        // Without a closing quote, find gives npos, the text takes all the rest, and the last Take
        // fails.
        value.text = rest.substr(0, rest.find('"'));
        rest.remove_prefix(value.text.size());
        return Take(rest, '"', true);
    }
    const auto [end, error] = std::from_chars(rest.data(), rest.data() + rest.size(), value.number);
    rest.remove_prefix(end - rest.data());
    return error == std::errc();
}

bool ReadBinaryWord(std::string_view& rest, Value& value) {
    if (rest.size() > sizeof(float) && Take(rest, 'f', false)) {
        std::memcpy(&value.number, rest.data(), sizeof(float));
        rest.remove_prefix(sizeof(float));
        return true;
    }
    // The length must be smaller than what is left, its own byte included: a text of 3 leaves 4
    // bytes after the 's', and 3 < 4.
    if (!Take(rest, 's', false) || rest.empty() || static_cast<uint8_t>(rest[0]) >= rest.size()) return false;
    value.text = rest.substr(1, static_cast<uint8_t>(rest[0]));
    rest.remove_prefix(1 + value.text.size());
    return true;
}

// The depth bounds the recursion: the outer list has 4, an animation 2, a key 1 and its numbers 0,
// where a list with entries is refused. The limit of 1e6 also refuses NaN and infinity, and keeps
// the later casts to int in range.
bool Read(std::string_view& rest, bool json, Value& value, int depth = 4) {
    if (!Take(rest, '[', json))
        return (json ? ReadJsonWord(rest, value) : ReadBinaryWord(rest, value)) && std::abs(value.number) < 1e6f;
    while (!Take(rest, ']', json))
        if (depth == 0 || !Read(rest, json, value.list.emplace_back(), depth - 1)) return false;
    return true;
}

}  // namespace

std::optional<Skeleton> ReadSkeleton(std::string_view data, bool json, const Atlas& atlas, float scale) {
    Value all;
    if (!Read(data, json, all) || all.list.size() != 2) return std::nullopt;
    Skeleton skeleton{.bones = {}, .animations = {}, .scale = scale};
    // Only bones already read count, so a parent must stand before its children, and the bones
    // cannot form a loop.
    const auto is_bone = [&](const Value& index) { return index.number >= 0 && index.number < skeleton.bones.size(); };
    for (const Value& row : all.list[0].list) {
        const auto& bone = row.list;
        if (bone.size() != 2 || (bone[0].number != -1 && !is_bone(bone[0]))) return std::nullopt;
        const std::string& region = bone[1].text;
        if (!region.empty() && !atlas.contains(region)) return std::nullopt;
        skeleton.bones.push_back({static_cast<int>(bone[0].number), region.empty() ? "" : atlas.at(region)});
    }
    for (const Value& row : all.list[1].list) {
        if (row.list.empty()) return std::nullopt;
        auto& keys = skeleton.animations[row.list[0].text];
        for (size_t i = 1; i < row.list.size(); ++i) {
            const auto& key = row.list[i].list;
            if (key.size() != 6 || !is_bone(key[0])) return std::nullopt;
            // Only x and y are scaled: with scale 0.5, x 100 and degrees 90 become 50 and 90.
            keys.push_back({static_cast<int>(key[0].number),
                            key[1].number,
                            {key[2].number * scale, key[3].number * scale, key[4].number, key[5].number}});
        }
    }
    return skeleton;
}
