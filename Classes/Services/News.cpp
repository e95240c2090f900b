/*
 * Copies two server messages into shared state, the notice entries into g_NoticeADInfo and the
 * help topics into Config(). If a Take() fails, the earlier values stay.
 */
#include "Services/News.h"

#include <algorithm>

#include "Net/MsgReader.h"
#include "State/ConfigInfo.h"
#include "State/Lists.h"

void Take_NoticeAD(MsgReader& body) {
    S_NOTICE_AD_TOTAL_INFO head;
    std::vector<S_NOTICE_AD_INFO> entries;
    if (body.Take(head) && body.Take(entries, std::max<int>(head.count, 0)))  // a count below 0 means no pictures
        g_NoticeADInfo.MsgNoticeADInfo(head, entries);
}

// Reads the whole list before it cuts it to 15.
void Take_HelpVideos(MsgReader& body) {
    constexpr size_t kMost = 15;
    int32_t count = 0;
    std::vector<HELP_VIDEO> videos;
    if (!body.Take(count) || !body.Take(videos, count)) return;
    videos.resize(std::min(videos.size(), kMost));
    Config().login.help_videos = std::move(videos);
}
