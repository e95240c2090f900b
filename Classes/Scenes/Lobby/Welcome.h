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

    void AskForPictures(int first);       // asks for the first missing banner of the notice, from this one on
    void NoticeWithAD();                  // asks for the notice of the day, until it has been read
    void NextWelcome(bool daily = true);  // after a notice or an offer: the next of the day's offers, else AD_Check()
    void AD_Check();                      // goes on with the choice of an animal, then the question for a review

private:
    static void EndDayNotice();  // today's has been read, or there is none
    void ShowDayNotice(const std::string& text);
    void RemindOfMembership();  // says when it ends, if that is soon
    void AskForReview();

    int m_nPicture = 0;                // the banner of the notice that was asked for last
    std::string m_DayNotice;           // the notice of the day, until it is shown
    bool m_bReminds = false;           // RemindOfMembership() is due, on a day without a notice
    std::function<void()> m_NextStep;  // what the welcome opens next, after the notice
};
