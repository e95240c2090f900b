#pragma once

#include <functional>
#include <string>

#include "Scenes/Lobby/LobbyPart.h"

// What the lobby says by itself, one after the other and never over a popup: the notice of the day with its pictures,
// the end of a membership, the offers of the day, the questions of others
class CWelcome : public CLobbyPart {
public:
    using CLobbyPart::CLobbyPart;
    bool OnMessage(int id, MsgReader& body) override;
    void Follow() override;  // opens what waits, when no popup is open

    void AskForPictures(int first);       // of the notice's banners: the first one that is missing
    void NoticeWithAD();                  // asks for the notice of the day, until it has been read
    void NextWelcome(bool daily = true);  // after a notice or an offer: the daily offer, the lucky chance, or
    void AD_Check();                      // the choice of an animal, then the question for a review

private:
    static void EndDayNotice();  // it has been read, or there is none
    void ShowDayNotice(const std::string& text);
    void RemindOfMembership();  // when it ends soon
    void AskForReview();

    int m_nPicture = 0;                // of the notice's banners: asked for last
    std::string m_DayNotice;           // has come, and waits
    bool m_bReminds = false;           // of the membership, on a day without a notice
    std::function<void()> m_NextStep;  // of the welcome; waits behind the notice
};
