#pragma once

class MsgReader;

// What the server sends to the title screen as well as to the lobby

void Take_NoticeAD(MsgReader& body);    // entries of the notice pop-up
void Take_HelpVideos(MsgReader& body);  // the list of help topics
