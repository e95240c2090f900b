/*
 * Joins the game to the Java part of the Android app, in both directions. ConnectBridge()
 * registers the handlers that Java calls; they store what they are given in the shared state of
 * settings, account and purchase, or send a request to the game server. The remaining functions
 * mostly call Java methods by class, name and signature. Results of adverts and purchases come
 * back only through the handlers, so ConnectBridge() must run before an advert or the store is
 * opened.
 */
#include "Services/Bridge.h"

#include <utility>

#include "Engine/Director.h"
#include "Java/JavaPart.h"
#include "Net/SocketMng.h"
#include "Services/Receipts.h"
#include "State/ConfigInfo.h"
#include "State/Rewards.h"

// These names serve both for calls and for registering handlers, and must match the Java side
// letter by letter, spelling included.
static const char* const kActivity = "AppActivity";
static const char* const kGoogle = "GoogleService";
static const char* const kReward = "RewardGameCoin";
static const char* const kCalls = "BroadcastService";
static const char* const kRewardClosed = "MyRewaredAd";

// "()V" is the JNI signature of a method without arguments or result; other methods need
// Java::Call() with a signature of their own.
static void Call(const char* class_name, const char* method) { Java::Call(class_name, method, "()V"); }

// The fallback is returned when there is no value and also when the value has another type.
// Nothing is converted: a bool does not answer a request for an int.
template <class T>
static T Answer(const std::optional<Java::Value>& value, T fallback) {
    const T* answer = value ? std::get_if<T>(&*value) : nullptr;
    return answer ? *answer : fallback;
}

// A missing argument is no error: without a fallback of its own it reads as 0, false or an empty
// string.
template <class T>
static T Argument(const Java::Values& values, size_t index, T fallback = {}) {
    return index < values.size() ? Answer<T>(values[index], fallback) : fallback;
}

static void ConnectDevice() {
    Java::OnNative(kActivity, "GetAndroidAPILevel",
                   [](auto& values) { Config().connection.api_level = Argument<int>(values, 0); });
    Java::OnNative(kActivity, "GetIpAddress",
                   [](auto& values) { Config().login.device_address = Argument<std::string>(values, 0); });
    Java::OnNative(kActivity, "GetOneStoreApp",
                   [](auto& values) { Config().shop.second_store = Argument<bool>(values, 0); });
    Java::OnNative(kGoogle, "SetGoogleID",
                   [](auto& values) { Account().sign_in_key = Argument<std::string>(values, 0); });
    // Each message sets the count to 60 anew; the seconds do not add up.
    Java::OnNative(kCalls, "SmsReceive", [](auto&) { Config().away.message_seconds = 60; });
}

static void ConnectAdverts() {
    Java::OnNative(kReward, "GetRewardedItem", [](auto&) {
        // The coin advert is marked as used as soon as the reward is reported, without waiting for
        // the server's answer. The request is sent whatever the kind is.
        if (Config().adverts.kind == AdvertState::kCoin) Config().adverts.coin_available = false;
        Send(MSG_AD_COIN_REQ);
    });
    Java::OnNative(kReward, "GetGameAfterRewardedItem", [](auto&) { Send(MSG_AD_GAME_REQ); });
    Java::OnNative(kReward, "GetTimerRewardedItem", [](auto&) { Send(MSG_AD_TIMER_REQ); });
    Java::OnNative(kReward, "GetFaceBookRewardedItem", [](auto&) { Send(MSG_AD_DAILY_REQ, int32_t{0}); });
    Java::OnNative(kReward, "GetCouponAdRewardedItem", [](auto&) { Send(MSG_AD_COUPON_REQ, int32_t{0}); });
    Java::OnNative(kReward, "GetRouletteRewardedItem",
                   [](auto&) { Send(MSG_ROULETTE_REQ, OptionRequest(WHEEL_ADVERT_WATCHED)); });

    Java::OnNative(kRewardClosed, "GetRewardedADClosedBtn", [](auto&) {
        // The kind must be read before the next line resets it, or the closing of a daily advert
        // would not be reported.
        if (Config().adverts.kind == AdvertState::kDaily) Send(MSG_AD_CLOSED_REQ);
        Config().adverts.kind = AdvertState::kNone;
    });
    Java::OnNative(kRewardClosed, "GetGameAfterRewardedADClosedBtn", [](auto&) { Send(MSG_AD_GAME_CLOSED_REQ); });
    Java::OnNative(kRewardClosed, "GetTimerRewardedADClosedBtn",
                   [](auto&) { Config().adverts.kind = AdvertState::kNone; });
    Java::OnNative(kRewardClosed, "GetLoadRewardedAD",
                   [](auto& values) { Config().adverts.loaded = Argument<int>(values, 0); });
    Java::OnNative(kGoogle, "AdmoLoadFail", [](auto&) {
        Config().adverts.load_failed = true;
        Director::get().messageBox("1", "Error");
    });
}

// Keeps the receipt at once, whatever screen is shown: the store has already taken the money.
static void TakePurchase(const Java::Values& values, size_t text_at) {
    CBuyItemInfo& item = Purchase();
    // Replaces the whole item, so nothing of an earlier purchase is left except `pending`. The
    // state is 1 for a purchase made, -1 for a failed one and 0 from the moment BuyItem_Item()
    // starts one.
    item = {.state = 1, .pending = item.pending};
    item.purchase_text = Argument<std::string>(values, text_at);
    item.signature = Argument<std::string>(values, text_at + 1);
    // Needs purchase_text, set above. The receipt is kept after it, so that the order, product and
    // token are already filled in.
    Convert_JsonData();
    KeepReceipt();
}

static void ConnectPurchases() {
    // The number is the position of the purchase text among the arguments; the signature follows
    // it. They are at 2 and 3 here, and at 3 and 4 for the second store.
    Java::OnNative(kGoogle, "InAppResultSuccess", [](auto& values) { TakePurchase(values, 2); });
    Java::OnNative(kActivity, "InAppResultSuccessOneStore", [](auto& values) {
        TakePurchase(values, 3);
        Purchase().second_store_text = Argument<std::string>(values, 1);
    });
    Java::OnNative(kGoogle, "InAppResultFailed2", [](auto&) { Purchase().state = -1; });
}

void ConnectBridge() {
    ConnectDevice();
    ConnectAdverts();
    ConnectPurchases();
}

// A failed call, an empty answer or "error" leaves the address as it was. A longer answer is cut
// to its first 32 characters.
static void TakeAddress(const char* method, std::string& address) {
    const std::string answer = Answer<std::string>(Java::Call(kActivity, method, "()Ljava/lang/String;"), {});
    if (!answer.empty() && answer != "error") address = answer.substr(0, 32);
}

void GetMainHostAddress() { TakeAddress("GetMainHostAddress", Config().login.main_server); }
void GetSubHostAddress() { TakeAddress("GetSubHostAddress", Config().login.sub_server); }
void AndroidAPILevel() { Call(kActivity, "AndroidAPILevel"); }
void GetMyIpAddress() { Call(kActivity, "Get_MyIpAddress"); }
// -1 means that Java gave no usable answer.
int Get_State() { return Answer<int>(Java::Call(kCalls, "getCallState", "()I"), -1); }
void GotoReview() { Call(kActivity, "GotoReview"); }

void GoogleApiClientBuilder(int kind) { Java::Call(kGoogle, "GoogleApiClientBuilder", "(I)V", {kind}); }
void FirstGoogleLogin() { Call(kGoogle, "FirstGoogleLogin"); }
void GoogleLogin() { Call(kGoogle, "GoogleLogin"); }

void GoogleLogout() {
    Call(kGoogle, "GoogleLogout");
    // The key and the ID are cleared here whatever the Java call did, so that neither outlives the
    // logout.
    Account().sign_in_key.clear();
    Account().SetGoogleID("");
}

bool GetGoogleServiceApp() { return Answer<int>(Java::Call(kGoogle, "GetGoogleServiceGameApp", "()I"), 0) != 0; }
void Rewarded_SoundOnOff(bool on) { Java::Call(kGoogle, "SetADVolume", "(ZZ)V", {on, false}); }

void Banner_FullSizeLoad() { Call(kGoogle, "loadAdmob_FullSize"); }
void Banner_FullSizeView() { Call(kGoogle, "AdmobShow_FullSize"); }

void AdmobShow_banner(int show) {
    // Only a request to show the banner is held back from members. 0 still passes, so a banner
    // that is already on can be taken away after the user has become a member.
    if (show == 1 && Config().own.member_grade != MEMBER_NONE) return;
    Java::Call(kGoogle, "AdmobShow_banner", "(I)V", {show});
    Config().adverts.banner_on = show != 0;
}

// Calls a method for an advert, except for members of the highest grade: they see none of these adverts.
static void CallAdvert(const char* method) {
    // Relies on the grades being numbered in rising order: whatever lies above MEMBER_SILVER is
    // left out.
    if (Config().own.member_grade <= MEMBER_SILVER) Call(kGoogle, method);
}

void ShowRewardAdFullView() { CallAdvert("AdmobShow_RewardFullSize"); }
void NativeADOn() { CallAdvert("NativeADOn"); }
void NativeADOff() { CallAdvert("NativeADOff"); }

// The adverts for a reward do not go through CallAdvert(), so they open for members of each grade.
// Their rewards arrive at the handlers in ConnectAdverts().
void Rewarded_View() { Call(kGoogle, "AdmobRewarded_show"); }
void GameAfter_Rewarded_View() { Call(kGoogle, "GameAfterRewarded_show"); }
void TimerRewarded_View() { Call(kGoogle, "AdmobTimerRewarded_show"); }
void FaceBookAD_View() { Call(kGoogle, "FacebookADRewarded_show"); }
void CouponAD_View() { Call(kGoogle, "CouponADRewarded_show"); }
void RouletteAD_View() { Call(kGoogle, "RouletteRewarded_show"); }

void BuyItem_Item(const std::string& product_id) {
    // The state is reset before the call, because a reset after it could wipe out a result that
    // Java had already reported. If the call fails, the former state is put back.
    const int before = std::exchange(Purchase().state, 0);
    CSocketMng::GetInst()->SendPing();  // the store's screen may stay open for a while
    if (!Java::Call(kGoogle, "InAppBuyItem_U", "(Ljava/lang/String;)V", {product_id})) Purchase().state = before;
}

// The value of a key in the store's flat text of quoted keys and values; nothing when a piece is missing.
static std::optional<std::string> QuotedValue(const std::string& text, const std::string& key) {
    // In {"orderId":"A1"} the key is found at 2. The loop moves on to the quote that closes the
    // key, at 9, and then to the one that opens the value, at 11. The closing quote is at 14, so
    // the two characters from 12 are returned. The value must be in quotes and contain none
    // itself.
    size_t at = text.find(key);
    // The check for npos matters: npos + 1 wraps to 0, and the search would start again at the
    // beginning of the text.
    for (int quote = 0; quote < 2 && at != text.npos; ++quote) at = text.find('"', at + 1);
    if (at == text.npos) return std::nullopt;
    const size_t end = text.find('"', at + 1);
    if (end == text.npos) return std::nullopt;
    return text.substr(at + 1, end - at - 1);
}

// Fills four fields of the purchase from its text. Each search starts at the beginning, so their
// order in the text does not matter.
void Convert_JsonData() {
    CBuyItemInfo& item = Purchase();
    // Only the first 1023 characters are read. A value whose closing quote lies beyond them counts
    // as missing and is not taken in half.
    const std::string text = item.purchase_text.substr(0, 1023);
    const std::pair<const char*, std::string*> fields[] = {{"orderId", &item.order_id},
                                                           {"packageName", &item.package_name},
                                                           {"productId", &item.product_id},
                                                           {"purchaseToken", &item.purchase_token}};
    for (const auto& [key, field] : fields) {
        const auto value = QuotedValue(text, key);
        // The first missing value ends the work. Without a productId, for example, order_id and
        // package_name are set, while product_id and purchase_token stay as they were.
        if (!value) return;
        *field = *value;
    }
}
