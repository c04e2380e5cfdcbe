/*
 * Covers what surrounds the game: device and platform calls, payments, the live stream, reminders
 * and analytics. A test offers an object as the platform, or none, and then watches what the
 * player, the scheduler or the payment callback gets. For analytics the class listens to
 * AnalyticsMgr.Reported and keeps each report as text in reports, until Dispose removes the
 * listener.
 */
using System.Text.RegularExpressions;
using GameClient;
using GameUI;
using Server;
using ZorvPlugin.Data.Json;
using ZorvPlugin.Pack;

namespace Tests;

/// <summary>Tests the platform services and what the game reports to them.</summary>
public class PlatformServiceTests : ClientTest
{
    readonly List<string> reports = [];

    public PlatformServiceTests() => AnalyticsMgr.Reported += Note;

    void Note(string what, JObject values) => reports.Add(Regex.Unescape($"{what} {values}"));

    static NoticeTip Notice => UI.Tip.GetBaseUI<NoticeTip>(UIType.Tip_Notice)!;

    [Fact]
    public void The_device_answers_where_no_platform_does()
    {
        Assert.False(SDKManager.IsSupport("Login"));
        Assert.Equal("元", Client.Config.GetValue("PriceUnit", "元"));
        Assert.Equal(32, Client.Config.PackMD5.Length);
        SDKManager.CopeToClipboard("晓");
        Assert.Equal("晓", Device.Clipboard);
        // Must simply return when there is no platform to sign in with.
        SDKManager.Login();

        var phone = new Phone();
        PhoneServices.Offer("com.vostrel.SDKManager", phone);
        // The device ID is kept once it has been found, so it has to be forgotten before the phone
        // is asked.
        SDKManager.ForgetDevice();
        phone.Id = "0000 0000-0000-0000-0000-000000000000";
        Assert.Equal(Device.Id, SDKManager.GetDeviceID());
        phone.Id = "a b";
        // Still the device's own ID: the earlier result is kept, and the phone's new one isn't
        // looked at until ForgetDevice. After that "a b" is used without its space.
        Assert.Equal(Device.Id, SDKManager.GetDeviceID());
        SDKManager.ForgetDevice();
        Assert.Equal("ab", SDKManager.GetDeviceID());
        // The kept ID is static and would otherwise reach the tests that follow.
        SDKManager.ForgetDevice();
    }

    [Fact]
    public void Payments_are_tests_and_say_so()
    {
        using var server = StartServer();
        ModConfig.Adjust = settings => settings["Local"].AsObject()["URL"].AsObject()["Order"] = server.Address + "/order";
        Client.Config.InitConfig(BuiltContent.Settings);
        TestPlatform.Offer();
        Assert.True(SDKManager.IsSupport("Order"));
        var payer = new SceneObject("Payer").Add<Payer>();
        // The receiver is given by the names of its object and method, so both must match the
        // Payer made above.
        SDKManager.SetOrderCallback("Payer", "_IAPCallback");

        const string order = """{"CpOrder_Id":"7","Product_Name":"元宝","Product_Count":"1","Product_Price":"6.5"}""";
        SDKManager.Order(order);
        Assert.Contains("测试支付", Notice.labText.Value);
        Assert.Contains("6.5", Notice.labText.Value);
        Notice.NoButton();
        SDKManager.Order(order);
        Notice.OkButton();
        Until(() => payer.Heard.Count == 2);
        // Declining gives code 5 and accepting gives 4, in the order in which the buttons were
        // pressed.
        Assert.Equal(["""{"code":5,"msg":""}""", """{"code":4,"msg":""}"""], payer.Heard);
    }

    [Fact]
    public void The_game_is_silent_while_a_live_stream_shows()
    {
        Client.Network.NowServer = new() { UUID = "12", Name = "枫林口" };
        Client.Config.IsLogEnable = true;
        TestPlatform.Offer();
        Client.Anchor.InitAnchor();
        Client.Anchor.ShowAnchor();
        Client.Anchor.ShowAnchor();
        // The second call must not ask the player again while the first question is open.
        Assert.Single(NoticeTip.TipDatas);
        // The music reacts in the frames that follow, not in the call itself.
        Frames(2);
        Assert.False(AudioController.Instance.asBGM.Active);
        Notice.OkButton();
        Frames(2);
        Assert.True(AudioController.Instance.asBGM.Active);
    }

    [Fact]
    public void Reminders_follow_the_players_switches()
    {
        Assert.False(Notifications.IsScheduled(90));
        Client.EventMgr.SendEvent(EventEnum.System_ClientInited);
        Assert.True(Notifications.IsScheduled(90) && Notifications.IsScheduled(210));
        // ChangeStatus flips a switch. Reminder 90 belongs to Nine_Clock and goes with it, while
        // 210 stays although Chat is flipped, too.
        Client.Notification.ChangeStatus(NotificationType.Nine_Clock);
        Client.Notification.ChangeStatus(NotificationType.Chat);
        Assert.Equal((false, false, true), (Notifications.IsScheduled(90), Client.Notification.GetStatus(NotificationType.Nine_Clock), Notifications.IsScheduled(210)));
        Client.Notification.ChangeStatus(NotificationType.Nine_Clock);
        Assert.True(Notifications.IsScheduled(90));

        // The settings are per account and are loaded at sign-in.
        Client.Notification.ChangeStatus(NotificationType.Nine_Clock);
        // Resetting drops the player's choice, so 90 is scheduled again as it is by default.
        Client.Setting.ResetInfo();
        Client.EventMgr.SendEvent(EventEnum.System_ClientInited);
        Assert.True(Notifications.IsScheduled(90));
        // Loading brings the saved choice back: 90 stays off, and 120, which wasn't switched off,
        // is scheduled.
        Client.Setting.InitInfo(new());
        Client.EventMgr.SendEvent(EventEnum.System_ClientInited);
        Assert.Equal((false, true), (Notifications.IsScheduled(90), Notifications.IsScheduled(120)));
    }

    [Fact]
    public void Events_are_reported_with_the_request_that_caused_them()
    {
        Client.Analytics.Active = true;
        AnalyticsMgr.SetLevel(3);
        Client.EventMgr.SendEvent(EventEnum.Player_GoldSet, 0L, 5L);
        // Nothing is reported before the sign-in, and the level set above isn't either. Therefore
        // Account comes first below, and the level is set once more.
        Assert.Empty(reports);
        Client.Login.Info.UserID = 7;
        Client.EventMgr.SendEvent(EventEnum.System_Login);
        AnalyticsMgr.SetLevel(3);
        Assert.Equal("""Account {"ID":"7"}""", reports[0]);
        Assert.Equal("""Level {"Value":3}""", reports[^1]);

        Client.Inited = true;
        reports.Clear();
        void Gold(long old, long now) => Client.EventMgr.SendEvent(EventEnum.Player_GoldSet, old, now);
        Gold(0, 5);
        // The change happens inside the callback, where the item is the one being invoked, and
        // this is how a report finds out its cause.
        void Apply(string action) => new PackItem { M = "Hero", A = action, CallBack = _ => Gold(12000, 0) }.InvokeCallback();
        Apply("UpRank");
        Apply("GM_SetGold");
        // Three changes make two reports. Going from 0 to 5 outside a request is a gain of unknown
        // origin in the range 4-10; going from 12,000 to 0 under UpRank is spending in the range
        // 1w-5w, where w is 10,000. The change under GM_SetGold isn't reported.
        Assert.Equal(
        [
            """Event {"ID":"金币","Values":{"获得-途径":"未知(4-10)","获得-总数量":5}}""",
            """Event {"ID":"金币","Values":{"消耗-途径":"英雄-升星(1w-5w)","消耗-总数量":12000}}""",
        ], reports);

        reports.Clear();
        Client.EventMgr.SendEvent(EventEnum.UI_EnterDialog, UIType.Menu_Package);
        Client.EventMgr.SendEvent(EventEnum.UI_EnterDialog, UIType.Load_Update);
        // Opening the package is reported, opening the update page isn't. The level of 3 set above
        // puts it into the group below 10.
        Assert.Equal("""Event {"ID":"模块点击(<10级)","Values":{"进入":"背包"}}""", Assert.Single(reports));

        // A text instead of two numbers makes the handler fail. The error is logged and also
        // reported, and doesn't reach the sender of the event.
        Client.EventMgr.SendEvent(EventEnum.Player_GoldSet, "rubbish");
        Assert.Contains("[Analytics] Error! Event=Player_GoldSet, param=rubbish", TakeError());
        TakeError();
        Assert.Contains("Syetem_AnalyticsException", reports[^1]);

        reports.Clear();
        AnalyticsMgr.Pay("1", 6, 60);
        AnalyticsMgr.Event("x", null, 2);
        // Pay makes two reports, and this stretch of text, the same in both, ties them together.
        Assert.Equal(reports[0][15..60], reports[1][15..60]);
        Assert.Equal("""Event {"ID":"x","Values":{"Amount":2.0}}""", reports[2]);
    }

    public override void Dispose()
    {
        // The event is static, so without this the finished test would go on hearing the reports
        // of later ones.
        AnalyticsMgr.Reported -= Note;
        base.Dispose();
    }

    sealed class Payer : Component
    {
        public List<string> Heard = [];
        public void _IAPCallback(string message) => Heard.Add(message);
    }

    public sealed class Phone
    {
        public string Id = "";
        public string getDeviceID() => Id;
    }
}
