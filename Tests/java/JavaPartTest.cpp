#include <gtest/gtest.h>

#include <ctime>
#include <filesystem>

#include "Engine/Engine.h"
#include "Java/JavaPart.h"

namespace {

class JavaPartTest : public testing::Test {
protected:
    static void SetUpTestSuite() {
        Clock::TakeInHand();
        // An array and not a pointer to a literal, because mkdtemp writes the real name over the X
        // characters.
        static char folder[] = "/tmp/kestrune-java-XXXXXX";
        Files::SetWritable(mkdtemp(folder));
        // The comment, the blanks around the equals sign, the empty line and the line without a
        // value test the reader. A later test also expects the api_level line to survive a rewrite
        // of the file in this very form.
        Files::Write(Files::Writable() + "java.ini", "# this device\napi_level = 19\n\nno value\n");
    }
    static void TearDownTestSuite() { std::filesystem::remove_all(Files::Writable()); }

    void Hear(const char* class_name, const char* name) {
        // The listener keeps the pointer name and not a copy, so callers must pass text that lives
        // on, such as the literals used here.
        Java::OnNative(class_name, name, [this, name](const Java::Values& values) {
            log += name;
            for (const Java::Value& value : values) {
                if (const int* number = std::get_if<int>(&value)) log += " " + std::to_string(*number);
                if (const bool* flag = std::get_if<bool>(&value)) log += *flag ? " yes" : " no";
                // The comma puts both actions under the one if. The texts are also kept apart
                // because Heard empties log but leaves them.
                if (const auto* text = std::get_if<std::string>(&value)) log += " " + *text, texts.push_back(*text);
            }
            log += "; ";
        });
    }
    // What has been heard within a time.
    std::string Heard(double seconds = 0) {
        const double from = Clock::Now();
        // The loop runs at least one frame even for zero seconds, which is enough for an answer
        // that is due in the next frame.
        do { Director::get().frame(); } while (Clock::Now() - from < seconds);
        return std::exchange(log, {});
    }
    std::string log;
    std::vector<std::string> texts;
};

TEST_F(JavaPartTest, AnswersByClassNameAndSignature) {
    // std::nullopt means that no method fits the class, name and signature together. An empty
    // Value is the result of a void method that was found.
    EXPECT_EQ(Java::Call("BroadcastService", "getCallState", "()I"), Java::Value(0));
    EXPECT_EQ(Java::Call("BroadcastService", "getCallState", "()V"), std::nullopt);
    EXPECT_EQ(Java::Call("AppActivity", "getCallState", "()I"), std::nullopt);
    EXPECT_EQ(Java::Call("AppActivity", "GotoReview", "()V"), Java::Value());
    Java::Set("missing", "AppActivity.GotoReview");
    EXPECT_EQ(Java::Call("AppActivity", "GotoReview", "()V"), std::nullopt);
    Java::Set("missing", "");

    const std::time_t now = Clock::WallTime();
    const int time = std::get<int>(*Java::Call("AppActivity", "getDateTime", "()I"));
    std::tm t = *std::localtime(&now);
    // Without its last four digits the number is the month times 100 plus the day: 14 March gives
    // 314.
    EXPECT_EQ(time / 10000, (t.tm_mon + 1) * 100 + t.tm_mday);
}

TEST_F(JavaPartTest, CallsBackInTheNextFrame) {
    Hear("AppActivity", "GetAndroidAPILevel");
    Java::Call("AppActivity", "AndroidAPILevel", "()V");
    EXPECT_EQ(log, "");
    EXPECT_EQ(Heard(), "GetAndroidAPILevel 19; ");
    Hear("MyRewaredAd", "GetLoadRewardedAD");  // Java says this one by itself
    EXPECT_EQ(Heard(), "GetLoadRewardedAD 1; ");
}

TEST_F(JavaPartTest, SignsInWithOneAccountForEver) {
    Hear("GoogleService", "SetGoogleID");
    const std::string file_path = Files::Writable() + "java.ini", other = file_path + ".other";
    Files::Rename(file_path, other);
    // A directory in the place of the file makes it impossible to save the settings. The real file
    // waits under another name, so that its contents survive.
    std::filesystem::create_directory(file_path);
    Java::Call("GoogleService", "FirstGoogleLogin", "()V");
    EXPECT_EQ(Heard(0.7), "") << "an account that cannot be kept";
    std::filesystem::remove(file_path);
    Files::Rename(other, file_path);

    Java::Call("GoogleService", "FirstGoogleLogin", "()V");
    // The answer takes its time: nothing may come within 0.2 seconds, and the next wait collects
    // it.
    EXPECT_EQ(Heard(0.2), "");
    Heard(0.6);
    Java::Call("GoogleService", "GoogleLogout", "()V");
    Java::Call("GoogleService", "GoogleLogin", "()V");
    Heard(0.7);
    // One text from the first login and one from the login after the logout; both must name the
    // same account.
    ASSERT_EQ(texts.size(), 2u);
    EXPECT_EQ(texts[0], texts[1]);
    EXPECT_GE(texts[0].size(), 20u);
    const auto kept = Files::Read(Files::Writable() + "java.ini");
    const std::string file(kept->begin(), kept->end());
    EXPECT_NE(file.find("\nsignin_id=" + texts[0] + "\n"), file.npos);
    EXPECT_NE(file.find("api_level = 19"), file.npos);

    Java::Set("signin_id", "");
    Java::Call("GoogleService", "GoogleLogin", "()V");
    EXPECT_EQ(Heard(0.7), "");
}

TEST_F(JavaPartTest, EndsAdvertsAndPurchasesAsTold) {
    Hear("RewardGameCoin", "GetRewardedItem");
    Hear("MyRewaredAd", "GetRewardedADClosedBtn");
    Hear("GoogleService", "InAppResultSuccess");
    Hear("GoogleService", "InAppResultFailed2");
    const struct {
        const char *key, *value, *method, *heard;
    } cases[] = {
        {"advert", "", "AdmobRewarded_show", "GetRewardedItem; GetRewardedADClosedBtn; "},
        {"advert", "skip", "AdmobRewarded_show", "GetRewardedADClosedBtn; "},
        {"purchase", "fail", "InAppBuyItem_U", "InAppResultFailed2; "},
    };
    for (const auto& c : cases) {
        Java::Set(c.key, c.value);
        const bool buys = std::string(c.key) == "purchase";
        Java::Call("GoogleService", c.method, buys ? "(Ljava/lang/String;)V" : "()V", {std::string("gamegold_3000")});
        EXPECT_EQ(Heard(1.2), c.heard) << c.key << " " << c.value;
    }
    Java::Set("purchase", "");
    Java::Call("GoogleService", "InAppBuyItem_U", "(Ljava/lang/String;)V", {std::string("gamegold_3000")});
    Heard(1.2);
    // The calls heard before this one carried no texts, as the log entries above show, so all four
    // belong to the successful purchase.
    ASSERT_EQ(texts.size(), 4u);
    EXPECT_TRUE(texts[2].starts_with(R"({"orderId":")")) << texts[2];
    EXPECT_NE(texts[2].find(R"("productId":"gamegold_3000","purchaseToken":")"), std::string::npos) << texts[2];
}

}  // namespace
