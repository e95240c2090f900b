/*
 * Keeps the receipts as records of fixed size, one after the other in one file. Each change loads
 * the whole list, alters it and writes it back. If that fails, the list stays in g_Unwritten,
 * which Load() prefers to the file until a Save() succeeds.
 */
#include "Services/Receipts.h"

#include <cstring>
#include <optional>

#include "Engine/Files.h"
#include "State/ConfigInfo.h"

namespace {

struct RECEIPT {
    uint64_t user_key;
    PURCHASE_REPORT report;
};
// The file holds the records as raw memory, so with another size Load() would cut old files in the
// wrong places.
static_assert(sizeof(RECEIPT) == 1792);

std::string Path() { return Files::Writable() + "receipts.dat"; }

std::optional<std::vector<RECEIPT>> g_Unwritten;  // the receipts, while the file cannot be written

std::vector<RECEIPT> Load() {
    if (g_Unwritten) return *g_Unwritten;
    const Files::Bytes bytes = Files::Read(Path()).value_or(Files::Bytes{});
    // The division drops an incomplete record at the end.
    std::vector<RECEIPT> receipts(bytes.size() / sizeof(RECEIPT));
    if (!receipts.empty()) std::memcpy(receipts.data(), bytes.data(), receipts.size() * sizeof(RECEIPT));
    return receipts;
}

void Save(const std::vector<RECEIPT>& receipts) {
    const std::span bytes(reinterpret_cast<const unsigned char*>(receipts.data()), receipts.size() * sizeof(RECEIPT));
    // Load() hands out copies, so this does not empty the list being saved.
    g_Unwritten.reset();
    if (!(receipts.empty() ? Files::Remove(Path()) || !Files::Exists(Path()) : Files::Write(Path(), bytes)))
        g_Unwritten = receipts;
}

}  // namespace

void KeepReceipt() {
    const CBuyItemInfo& item = Purchase();
    RECEIPT receipt{Config().own.user_key, {}};
    PURCHASE_REPORT& report = receipt.report;
    report.nation = NationCode() + 1;
    Put(report.order_id, item.order_id);
    Put(report.product_id, item.product_id);
    Put(report.package_name, item.package_name);
    Put(report.purchase_token, item.purchase_token);
    Put(report.purchase_text, item.purchase_text);
    Put(report.signature, item.signature);
    // Held until after Save(), so that loading and writing back form one step.
    const Files::FolderLock lock;
    std::vector<RECEIPT> receipts = Load();
    receipts.push_back(receipt);
    Save(receipts);
}

std::vector<PURCHASE_REPORT> OpenReceipts() {
    std::vector<PURCHASE_REPORT> reports;
    for (const RECEIPT& receipt : Load())
        if (receipt.user_key == Config().own.user_key) reports.push_back(receipt.report);
    return reports;
}

// Looks only at the order, not at the account.
void DropReceipt(const std::string& order_id) {
    const Files::FolderLock lock;
    std::vector<RECEIPT> receipts = Load();
    std::erase_if(receipts, [&](const RECEIPT& receipt) { return Str(receipt.report.order_id) == order_id; });
    Save(receipts);
}
