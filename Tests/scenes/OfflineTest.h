/*
 * Gives tests of offline screens a user, an empty recorder and helpers that find, read and touch
 * what is on the running scene. The helpers search the scene anew at each call, so they keep
 * working after a change of scene, once Arrive has waited for it.
 */
#pragma once

#include "GameLogic/RecodeManager.h"
#include "RoomTest.h"
#include "UI/BoardView.h"
#include "UI/Confirm.h"

// For screens that play without the server, opened as the app opens them. Points count from 1.
class OfflineTest : public RoomTest {
protected:
    void SetUp() override {
        RoomTest::SetUp();
        Put(Config().own.nickname, "Mia");
        Config().own.rank = 12;
        Account().account_id = "mia";
        // The recorder is global, so it is released before Init to drop the state of an earlier
        // test.
        g_FRecodeManager.Release();
        g_FRecodeManager.Init("offline");
    }

    static void Arrive() {
        Run(1);
        ASSERT_TRUE(Until([] { return !IsLeaving(); }));
    }
    static std::string SceneName() { return Director::get().running()->name(); }

    // Searches depth first, the start node included, and returns null when nothing matches. Board
    // and PlaceOf use the result unchecked and need a board on the scene.
    template <class NODE>
    static NODE* First(Node* below = Director::get().running()) {
        if (auto* node = dynamic_cast<NODE*>(below)) return node;
        for (Node* child : below->children())
            if (NODE* found = First<NODE>(child)) return found;
        return nullptr;
    }
    static std::string Board() { return First<CBoardView>()->describe(); }
    static int StonesOf(char color) { return static_cast<int>(std::ranges::count(Board(), color)); }

    // All texts that can be read, one label a line
    static std::string Page(const Node* node = Director::get().running()) {
        // A hidden node hides everything below it, so its children are not read either.
        if (!node->visible()) return {};
        const auto* label = dynamic_cast<const Label*>(node);
        std::string page = label ? label->string() + "\n" : "";
        for (const Node* child : node->children()) page += Page(child);
        return page;
    }
    static testing::AssertionResult Says(const std::string& text) {
        return testing::AssertionResult(Page().find(text) != std::string::npos) << Page();
    }

    static Vec2 PlaceOf(int x, int y) {
        const Vec2 at = First<CBoardView>()->PlaceOf(x, y);
        return ToEngine(at.x, at.y);
    }
    static void TouchPoint(int x, int y) { Tap(PlaceOf(x, y).x, PlaceOf(x, y).y); }
    static void Click(int tag) {  // a button of the screen; no frame runs after the tap
        const Node* button = First<CScreen>()->child(tag);
        // A failed ASSERT leaves only this helper; the calling test goes on.
        ASSERT_TRUE(button) << "no button " << tag;
        Tap(*button);
    }
    static void Play(int x, int y, int place_button) {
        TouchPoint(x, y);
        Click(place_button);
    }
    static void Reply(Answer answer) {
        Pause(0.5);  // until the last question has gone and this one is open
        Node* question = First<CUI_ConfirmPopup>();
        ASSERT_TRUE(question && Find(static_cast<int>(answer), question)) << Page();
        Press(static_cast<int>(answer), question->tag());
    }

    static CKestruneOneRecodeData LastRecord() {
        // The newest record has the highest index, so at least one must have been saved.
        EXPECT_TRUE(g_FRecodeManager.Load_File(g_FRecodeManager.Get_TotalFileNum() - 1));
        return g_FRecodeManager.m_Current;
    }
};
