#pragma once

#include <deque>

#include "Engine/Node.h"
#include "UI/Skeleton.h"

// Plays one animation at a time, and fades from the pose it had into the next one.
class CSkeletonNode : public Node {
public:
    static CSkeletonNode* create(const Skeleton& skeleton, float mix_seconds);
    const char* className() const override { return "Skeleton"; }

    // A name that the skeleton lacks changes nothing.
    void SetAnimation(const std::string& name, bool loop);
    void AddAnimation(const std::string& name, bool loop);  // after the one that runs, or after its present round

private:
    struct Track {
        const std::vector<Skeleton::Key>* keys;
        bool loop;
    };
    CSkeletonNode(const Skeleton& skeleton, float mix_seconds);
    void Begin();
    void Advance(float seconds);

    const Skeleton m_Skeleton;
    const float m_fMix;
    std::vector<Node*> m_Bones;
    std::vector<Skeleton::Pose> m_Poses, m_From;  // now, and when the animation began
    std::deque<Track> m_Tracks;                   // the first one runs
    float m_fTime = 0, m_fMixLeft = 0;
};
