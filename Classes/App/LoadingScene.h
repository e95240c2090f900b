#pragma once

#include "Engine/Layer.h"

// The first picture of the app. Meanwhile it prepares, step by step, what all screens need. Then it opens the title.
class CLoadingScene : public Layer {
public:
    static Scene* scene();

private:
    void Update();
    void LoadingData();
    int m_nStep = 0;
    double m_Since = 0;
};
