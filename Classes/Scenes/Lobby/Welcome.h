#pragma once

#include <functional>
#include <string>

#include "Scenes/Lobby/LobbyPart.h"

// What the lobby opens by itself, one after the other and never over a popup: the notice of the day with its pictures,
// the reminder that a membership ends, the offers of the day, the requests of other players
class CWelcome : public CLobbyPart {
public:
    using CLobbyPart::CLobbyPart;
    bool OnMessage(int id, MsgReader& body) override;
    void Follow() override;  // opens what waits, when no popup is open

    void AskForPictures(int first);       // asks for the notice's first missing banner, starting with this one
    void NoticeWithAD();                  // asks for the notice of the day, unless it has been read
    void NextWelcome(bool daily = true);  // after a notice or an offer: the day's next offer, or AD_Check()
    void AD_Check();                      // goes on with the choice of an animal, then the question for a review

private:
    static void EndDayNotice();  // today's notice has been read, or there is none
    void ShowDayNotice(const std::string& text);
    void RemindOfMembership();  // says when it ends, if that is soon
    void AskForReview();

    int m_nPicture = 0;                // the banner of the notice that was asked for last
    std::string m_DayNotice;           // the notice of the day, until it is shown
    bool m_bReminds = false;           // RemindOfMembership() is due, on a day without a notice
    std::function<void()> m_NextStep;  // what the welcome opens next, after the notice
};
