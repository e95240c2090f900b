/*
 * Requests a notice until its text is there, then shows it once; calls before that leave `shown`
 * untouched.
 */
#include "Spare/Services/PlainNotice.h"

#include <utility>

#include "Engine/Director.h"
#include "Net/SocketMng.h"

void CPlainNotice::send_notice() const {
    if (!text) Send(MSG_NOTICE_REQ);
}

void CPlainNotice::Notice_MsgBox() {
    if (text && !std::exchange(shown, true)) Director::get().messageBox(*text, "Notice");
}
