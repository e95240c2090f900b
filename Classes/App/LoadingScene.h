#pragma once

#include "Engine/Layer.h"

// The first picture of the app. Behind it, one step a frame, everything is made ready that the screens stand on; then
// the title follows.
class CLoadingScene : public Layer {
public:
    static Scene* scene();

private:
    void Update();
    void LoadingData();
    int m_nStep = 0;
    double m_Since = 0;
};
