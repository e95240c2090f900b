/*
 * Shows chat lines in a fixed set of labels. PushText() draws a line at once or queues it for
 * Update(), and in both cases stores it in the backup. Create() starts with fresh labels and may
 * refill them from that backup, so the text can outlive the nodes it was shown in.
 */
#include "Spare/UI/ChatList.h"

#include <algorithm>

static constexpr int kMostLines = 20;

void CChatListView::Create(Node* parent, const ChatSpec& spec) {
    m_Lines.clear();
    m_Pending.clear();
    m_nCursor = 0;
    m_bWaiting = false;
    Layer* list = Layer::create();
    parent->add(list, spec.z);
    const int count = std::clamp(spec.count, 0, kMostLines);
    for (int i = 0; i < count; ++i)
        m_Lines.push_back(Make_TextTTF(list, {.x = spec.x,
                                              .y = spec.y + static_cast<float>(i * (spec.size + 5)),
                                              .z = spec.z,
                                              .tag = spec.tag + i,
                                              .size = spec.size,
                                              .align = Align::Left,
                                              .width = spec.width}));
    // A backup made for another number of lines is dropped. The new size must be set before
    // further lines are stored, since Add_Backup() trims to it.
    if (!spec.restore || m_nBackupSize != m_Lines.size()) m_Backup.clear();
    m_nBackupSize = m_Lines.size();
    RestoreViewList();
}

void CChatListView::RestoreViewList() {
    for (const CInsertListInfo& line : m_Backup) Draw(line);
}

void CChatListView::PushText(const std::string& text, std::optional<Rgb> color, float delay) {
    const CInsertListInfo line{text, color.value_or(kWhite), delay};
    if (delay > 0)
        m_Pending.push_back(line);
    else
        Draw(line);
    // A delayed line is stored right away, so a list restored before its turn shows it without
    // waiting.
    Add_Backup(line.text, line.color);
}

void CChatListView::Add_Backup(const std::string& text, Rgb color) {
    m_Backup.push_back({text, color, 0});
    if (m_Backup.size() > m_nBackupSize) m_Backup.pop_front();
}

void CChatListView::Draw(const CInsertListInfo& line) {
    if (m_Lines.empty()) return;
    // With three full labels the cursor goes from 3 to 2, labels 0 and 1 take over the texts and
    // colours of 1 and 2, and the new line goes into label 2.
    if (m_nCursor == m_Lines.size()) {
        --m_nCursor;
        for (std::size_t i = 0; i < m_nCursor; ++i) {
            m_Lines[i]->setString(m_Lines[i + 1]->string());
            m_Lines[i]->setTextColor(m_Lines[i + 1]->textColor());
        }
    }
    m_Lines[m_nCursor]->setString(line.text);
    m_Lines[m_nCursor]->setTextColor(line.color);
    ++m_nCursor;
}

void CChatListView::Update() {
    if (m_Pending.empty()) return;
    // The clock starts when a line is found at the front, so delays add up: two lines of 2 seconds
    // appear after about 2 and 4.
    if (!m_bWaiting) {
        m_PushDly.Start_Time();
        m_bWaiting = true;
    } else if (m_PushDly.Check_Time_Over(m_Pending.front().delay)) {
        // A copy, because pop_front() destroys the original before it is drawn.
        const CInsertListInfo line = m_Pending.front();
        m_Pending.pop_front();
        m_bWaiting = false;
        Draw(line);
    }
}

void CChatListView::Clear(bool all) {
    m_Lines.clear();
    m_Pending.clear();
    m_nCursor = 0;
    m_bWaiting = false;
    if (!all) return;
    m_Backup.clear();
    m_nBackupSize = 0;
}
