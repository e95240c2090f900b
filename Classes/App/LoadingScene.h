#pragma once

#include "Engine/Layer.h"

// The first picture of the app. Behind it, one step a frame, everything is made ready that the screens stand on; then
// the title follows.
class CLoadingScene : public Layer {
public:
    static Scene* scene();

    // Spare/Screens/App.cpp: takes away a question about the device's permissions once it is answered.
    enum { kPermissionPopup = 2 };
    static void callback_permission_popup(Node* parent);

private:
    void Update();
    void LoadingData();
    int m_nStep = 0;
    double m_Since = 0;
};
