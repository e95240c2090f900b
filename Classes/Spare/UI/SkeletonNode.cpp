/*
 * Plays keyframe animations on a tree of bone nodes. Tracks wait in a queue whose front is the one
 * playing; Advance() runs every frame, poses the bones from it and moves on to the next track when
 * it has ended. Begin() keeps the poses of that moment, and Advance() fades from them into the new
 * track.
 */
#include "Spare/UI/SkeletonNode.h"

#include <algorithm>
#include <cmath>

#include "UI/NodeFactory.h"

using Pose = Skeleton::Pose;

// Angles are blended as plain numbers: from 350 to 10 degrees the bone turns back through 180.
static Pose Between(const Pose& a, const Pose& b, float part) {
    return {std::lerp(a.x, b.x, part), std::lerp(a.y, b.y, part), std::lerp(a.degrees, b.degrees, part),
            std::lerp(a.scale, b.scale, part)};
}

static Pose PoseAt(const std::vector<Skeleton::Key>& keys, int bone, float seconds) {
    const Skeleton::Key* last = nullptr;
    for (const Skeleton::Key& key : keys) {
        if (key.bone != bone) continue;
        // The search ends at the first later key, so a bone's keys must be in order of time.
        // Between keys at 1 and 3 seconds, 1.5 gives a part of 0.25. Before its first key a bone
        // takes that key's pose.
        if (key.seconds > seconds)
            return last ? Between(last->pose, key.pose, (seconds - last->seconds) / (key.seconds - last->seconds))
                        : key.pose;
        last = &key;
    }
    return last ? last->pose : Pose{};
}

CSkeletonNode* CSkeletonNode::create(const Skeleton& skeleton, float mix_seconds) {
    auto* node = new CSkeletonNode(skeleton, mix_seconds);
    node->autorelease();
    return node;
}

CSkeletonNode::CSkeletonNode(const Skeleton& skeleton, float mix_seconds)
    : m_Skeleton(skeleton), m_fMix(mix_seconds), m_Poses(skeleton.bones.size()) {
    // A parent must stand before its children in the list, because its node is looked up in
    // m_Bones while that is being filled.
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
    // Must be read before m_From is filled on the next line, or the first animation would fade
    // too.
    m_fMixLeft = m_From.empty() ? 0 : m_fMix;  // the first one has nothing to fade from
    m_From = m_Poses;
    m_fTime = 0;
    Advance(0);
}

void CSkeletonNode::Advance(float seconds) {
    if (m_Tracks.empty()) return;
    const auto [keys, loop] = m_Tracks.front();
    float length = 0;
    for (const Skeleton::Key& key : *keys) length = std::max(length, key.seconds);
    m_fTime += seconds;
    m_fMixLeft -= seconds;
    // A queued track ends even a looping one, but not before its current round is complete.
    const bool next = m_fTime >= length && m_Tracks.size() > 1;
    // The check for a length above 0 keeps fmod() from dividing by zero.
    if (loop && !next && length > 0) m_fTime = std::fmod(m_fTime, length);
    for (int i = 0; i < std::ssize(m_Bones); ++i) {
        Pose& pose = m_Poses[i] = PoseAt(*keys, i, m_fTime);
        // The share of the old pose shrinks from 1 to 0: with 0.05 of 0.2 seconds left it is a
        // quarter. A mix time of 0 never gets to this division.
        if (m_fMixLeft > 0) pose = Between(pose, m_From[i], m_fMixLeft / m_fMix);
        m_Bones[i]->setPos(pose.x, pose.y);
        m_Bones[i]->setRotation(pose.degrees);
        m_Bones[i]->setScale(pose.scale);
    }
    if (!next) return;
    m_Tracks.pop_front();
    Begin();
}
