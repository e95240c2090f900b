/*
 * Checks how answers from the Java side and raw purchase text end up in the configuration, account
 * and purchase records. Each test fills the shared state, calls one free function and reads the
 * same state back. Because that state is global, a changed Java answer or membership is put back
 * at the end of the test that changed it.
 */
#include "Services/Bridge.h"

#include "Java/JavaPart.h"
#include "State/ConfigInfo.h"
#include "gamelogic/WritableFolder.h"

namespace {

class Bridge : public WritableFolder {};

}  // namespace

TEST_F(Bridge, AnAddressComesFromTheDeviceOrStays) {
    const std::pair<const char*, const char*> cases[] = {
        {"10.1.2.3", "10.1.2.3"}, {"error", "127.0.0.7"}, {"", "127.0.0.7"}};
    for (const auto& [answer, address] : cases) {
        Java::Set("main_host", answer);
        Config().login.main_server = "127.0.0.7";
        GetMainHostAddress();
        EXPECT_EQ(Config().login.main_server, address) << answer;
    }
    Java::Set("missing", "AppActivity");
    GetMainHostAddress();
    EXPECT_EQ(Config().login.main_server, "127.0.0.7") << "an older device cannot be asked";
    Java::Set("missing", "");
}

TEST_F(Bridge, SigningOutAlsoForgetsTheAccountOnTheDevice) {
    Account().sign_in_key = "key";
    Account().SetGoogleID("somebody");
    GoogleLogout();
    EXPECT_EQ(Account().sign_in_key, "");
    // A fresh object holds nothing in memory, so LoadID could succeed only from what is still
    // stored on the device.
    CGameNetworkInfo next_start;
    EXPECT_FALSE(next_start.LoadID());
}

TEST_F(Bridge, MembersAreShownNoNewBanner) {
    const struct {
        int grade, show;
        bool before, after;
    } cases[] = {
        {0, 1, false, true}, {0, 0, true, false}, {2, 1, false, false}, {2, 1, true, true}, {2, 0, true, false}};
    // For grade 2 a request to show changes nothing: a banner that is off stays off and one that
    // is on stays on. A request to hide works for both grades.
    for (const auto& test : cases) {
        Config().own.member_grade = static_cast<std::uint8_t>(test.grade);
        Config().adverts.banner_on = test.before;
        AdmobShow_banner(test.show);
        EXPECT_EQ(Config().adverts.banner_on, test.after) << test.grade << " " << test.show;
    }
    Config().own = {};
}

TEST_F(Bridge, APurchaseIsReadUpToTheFirstMissingField) {
    const struct {
        std::string text, order, package, product, token;
    } cases[] = {
        {R"({"orderId":"K1","packageName":"app","productId":"gold","purchaseToken":"t"})", "K1", "app", "gold", "t"},
        {R"({"packageName":"app","productId":"gold"})", "-", "-", "-", "-"},
        {R"({"orderId":"K1","productId":"gold"})", "K1", "-", "-", "-"},
        {R"({"orderId":"K1)", "-", "-", "-", "-"},
        {std::string(1020, ' ') + R"("orderId":"K1")", "-", "-", "-", "-"},
    };
    for (const auto& test : cases) {
        CBuyItemInfo& item = Purchase();
        // The dash marks a field that was never written. In the third row the product stays a dash
        // although the text has one, since reading stops at the missing package name.
        item.order_id = item.package_name = item.product_id = item.purchase_token = "-";
        item.purchase_text = test.text;
        Convert_JsonData();
        EXPECT_EQ(item.order_id, test.order) << test.text;
        EXPECT_EQ(item.package_name, test.package) << test.text;
        EXPECT_EQ(item.product_id, test.product) << test.text;
        EXPECT_EQ(item.purchase_token, test.token) << test.text;
    }
}
