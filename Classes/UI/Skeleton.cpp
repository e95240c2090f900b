#include "UI/Skeleton.h"

#include <algorithm>
#include <charconv>
#include <cmath>
#include <cstring>
#include <sstream>

#include "UI/NodeFactory.h"

std::optional<ATLAS> ReadAtlas(std::string_view text, const std::string& folder) {
    ATLAS atlas;
    std::istringstream words{std::string(text)};
    for (std::string region, file; words >> region;) {
        if (!(words >> file)) return std::nullopt;
        atlas[region] = folder.empty() || folder.ends_with('/') ? folder + file : folder + "/" + file;
        if (!Sprite::create(atlas[region])) return std::nullopt;
    }
    return atlas;
}

// ---- reading ----

namespace {

// A number, a text or a list
struct VALUE {
    float number = 0;
    std::string text{};
    std::vector<VALUE> list{};
};

bool Take(std::string_view& rest, char sign, bool json) {
    if (json) rest.remove_prefix(std::min(rest.find_first_not_of(" \t\r\n,"), rest.size()));
    if (!rest.starts_with(sign)) return false;
    rest.remove_prefix(1);
    return true;
}

bool ReadJsonWord(std::string_view& rest, VALUE& value) {
    if (Take(rest, '"', true)) {
        value.text = rest.substr(0, rest.find('"'));
        rest.remove_prefix(value.text.size());
        return Take(rest, '"', true);
    }
    const auto [end, error] = std::from_chars(rest.data(), rest.data() + rest.size(), value.number);
    rest.remove_prefix(end - rest.data());
    return error == std::errc();
}

bool ReadBinaryWord(std::string_view& rest, VALUE& value) {
    if (rest.size() > sizeof(float) && Take(rest, 'f', false)) {
        std::memcpy(&value.number, rest.data(), sizeof(float));
        rest.remove_prefix(sizeof(float));
        return true;
    }
    if (!Take(rest, 's', false) || rest.empty() || static_cast<uint8_t>(rest[0]) >= rest.size()) return false;
    value.text = rest.substr(1, static_cast<uint8_t>(rest[0]));
    rest.remove_prefix(1 + value.text.size());
    return true;
}

bool Read(std::string_view& rest, bool json, VALUE& value, int depth = 4) {
    if (!Take(rest, '[', json))
        return (json ? ReadJsonWord(rest, value) : ReadBinaryWord(rest, value)) && std::abs(value.number) < 1e6f;
    while (!Take(rest, ']', json))
        if (depth == 0 || !Read(rest, json, value.list.emplace_back(), depth - 1)) return false;
    return true;
}

}  // namespace

std::optional<SKELETON> ReadSkeleton(std::string_view data, bool json, const ATLAS& atlas, float scale) {
    VALUE all;
    if (!Read(data, json, all) || all.list.size() != 2) return std::nullopt;
    SKELETON skeleton{.bones = {}, .animations = {}, .scale = scale};
    const auto is_bone = [&](const VALUE& index) { return index.number >= 0 && index.number < skeleton.bones.size(); };
    for (const VALUE& row : all.list[0].list) {
        const auto& bone = row.list;
        if (bone.size() != 2 || (bone[0].number != -1 && !is_bone(bone[0]))) return std::nullopt;
        const std::string& region = bone[1].text;
        if (!region.empty() && !atlas.contains(region)) return std::nullopt;
        skeleton.bones.push_back({static_cast<int>(bone[0].number), region.empty() ? "" : atlas.at(region)});
    }
    for (const VALUE& row : all.list[1].list) {
        if (row.list.empty()) return std::nullopt;
        auto& keys = skeleton.animations[row.list[0].text];
        for (size_t i = 1; i < row.list.size(); ++i) {
            const auto& key = row.list[i].list;
            if (key.size() != 6 || !is_bone(key[0])) return std::nullopt;
            keys.push_back({static_cast<int>(key[0].number),
                            key[1].number,
                            {key[2].number * scale, key[3].number * scale, key[4].number, key[5].number}});
        }
    }
    return skeleton;
}

// ---- playing ----

using POSE = SKELETON::POSE;

static POSE Between(const POSE& a, const POSE& b, float part) {
    return {std::lerp(a.x, b.x, part), std::lerp(a.y, b.y, part), std::lerp(a.degrees, b.degrees, part),
            std::lerp(a.scale, b.scale, part)};
}

static POSE PoseAt(const std::vector<SKELETON::KEY>& keys, int bone, float seconds) {
    const SKELETON::KEY* last = nullptr;
    for (const SKELETON::KEY& key : keys) {
        if (key.bone != bone) continue;
        if (key.seconds > seconds)
            return last ? Between(last->pose, key.pose, (seconds - last->seconds) / (key.seconds - last->seconds))
                        : key.pose;
        last = &key;
    }
    return last ? last->pose : POSE{};
}

CSkeletonNode* CSkeletonNode::create(const SKELETON& skeleton, float mix_seconds) {
    auto* node = new CSkeletonNode(skeleton, mix_seconds);
    node->autorelease();
    return node;
}

CSkeletonNode::CSkeletonNode(const SKELETON& skeleton, float mix_seconds)
    : m_Skeleton(skeleton), m_fMix(mix_seconds), m_Poses(skeleton.bones.size()) {
    for (const auto& [parent, picture] : skeleton.bones) {
        Node* bone = Node::create();
        (parent < 0 ? this : m_Bones[parent])->add(bone);
        if (!picture.empty()) Make_Sprite(bone, {.file = picture, .scale = skeleton.scale, .origin = Origin::Parent});
        m_Bones.push_back(bone);
    }
    everyFrame([this](float seconds) { Advance(seconds); });
}

void CSkeletonNode::SetAnimation(const std::string& name, bool loop) {
    if (!m_Skeleton.animations.contains(name)) return;
    m_Tracks.assign(1, {&m_Skeleton.animations.at(name), loop});
    Begin();
}

void CSkeletonNode::AddAnimation(const std::string& name, bool loop) {
    if (m_Tracks.empty()) return SetAnimation(name, loop);
    if (m_Skeleton.animations.contains(name)) m_Tracks.push_back({&m_Skeleton.animations.at(name), loop});
}

void CSkeletonNode::Begin() {
    m_fMixLeft = m_From.empty() ? 0 : m_fMix;  // the first one has nothing to fade from
    m_From = m_Poses;
    m_fTime = 0;
    Advance(0);
}

void CSkeletonNode::Advance(float seconds) {
    if (m_Tracks.empty()) return;
    const auto [keys, loop] = m_Tracks.front();
    float length = 0;
    for (const SKELETON::KEY& key : *keys) length = std::max(length, key.seconds);
    m_fTime += seconds;
    m_fMixLeft -= seconds;
    const bool next = m_fTime >= length && m_Tracks.size() > 1;
    if (loop && !next && length > 0) m_fTime = std::fmod(m_fTime, length);
    for (int i = 0; i < std::ssize(m_Bones); ++i) {
        POSE& pose = m_Poses[i] = PoseAt(*keys, i, m_fTime);
        if (m_fMixLeft > 0) pose = Between(pose, m_From[i], m_fMixLeft / m_fMix);
        m_Bones[i]->setPos(pose.x, pose.y);
        m_Bones[i]->setRotation(pose.degrees);
        m_Bones[i]->setScale(pose.scale);
    }
    if (!next) return;
    m_Tracks.pop_front();
    Begin();
}
