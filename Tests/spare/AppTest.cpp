/*
 * Checks how the app reacts to going into the background, to permission, keyboard and maintenance
 * events, and to clicks on the title screen. The functions are called directly, and the results
 * are read from the running scene, the connection and the requests sent.
 */
#include <SDL.h>

#include "App/Screens.h"
#include "Spare/Screens/App.h"
#include "UI/Parts.h"
#include "scenes/ScreenTest.h"

// What no button leads to yet
class AppUnbound : public ScreenTest {
protected:
    static CTitleScene* OpenTitle() {
        Director::get().replace(CTitleScene::scene({}));
        // The running scene is read only after two frames. The cast below is unchecked, so the
        // title must be the last child.
        Run(2);
        return static_cast<CTitleScene*>(Director::get().running()->children().back());
    }
};

TEST_F(AppUnbound, TheConnectionIsKeptWhileTheUserIsInAnotherApp) {
    const CSocketMng& net = *CSocketMng::GetInst();
    CGameApp app;
    app.applicationDidEnterBackground();
    // The same callback is called twice: in the background it must keep the connection, after the
    // return it must close it.
    callback_gameover(app);
    EXPECT_TRUE(net.ConnectOK());
    app.applicationWillEnterForeground();
    callback_gameover(app);
    EXPECT_FALSE(net.ConnectOK());
}

TEST_F(AppUnbound, OnlyTheQuestionAboutPermissionsIsClosed) {
    Node* parent = Director::get().running();
    const auto before = parent->children();
    parent->add(Node::create(), 0, kPermissionPopup);
    callback_permission_popup(parent);
    EXPECT_EQ(parent->children(), before);
}

TEST_F(AppUnbound, TheKeyboardOpensAndCloses) {
    // Closing comes last, so no open keyboard is left for the next test.
    for (const bool open : {true, false}) {
        ForceKeyboardShow(open);
        EXPECT_EQ(SDL_IsTextInputActive() == SDL_TRUE, open);
    }
}

TEST_F(AppUnbound, TheAppEndsWithTheNoticeOfMaintenance) {
    Config().connection.server_closing = true;
    ShowMaintenance(OpenTitle());
    EXPECT_FALSE(Config().connection.server_closing);
    Pause();
    EXPECT_TRUE(Reads(Text(Txt::ServerMaintenance)));
    Press(3);
    Pause(0.1);
    EXPECT_TRUE(IsAppClosing());
    Director::get().running()->children().back()->stopActions();  // the tests go on
}

TEST_F(AppUnbound, OnlyTheCloseButtonBeginsTheSignInAgain) {
    // With an account known, opening the title already sends a sign-in request. It is checked
    // first, so that the silence after button 4 tells something.
    Account().account_id = "mia";
    CTitleScene* title = OpenTitle();
    EXPECT_TRUE(Asked(MSG_LOGIN_REQ));
    onBtnClickXMLCallbackFnc(title, 4);
    EXPECT_TRUE(IsSilent());
    onBtnClickXMLCallbackFnc(title, 3);
    EXPECT_TRUE(Asked(MSG_LOGIN_REQ));
}
