/*
 * Takes the client's update step through its screens: progress, notices, retry and leaving the
 * game. Step is the logic under test, Screen the loading page it fills and Notice the dialog it
 * asks with. Two tests run against a full local server. The others switch updates off, use a port
 * where nothing answers, or call the listener methods of Step directly to bring up a certain
 * dialog.
 */
using GameClient;
using GameUI;
using Server;
using ZorvPlugin.Common;
using ZorvPlugin.Update;

namespace Tests;

public class UpdateStepTests : ClientTest
{
    static ModUpdate Step => Client.Update;
    static UpdateUI? Screen => UI.Load.GetBaseUI<UpdateUI>(UIType.Load_Update);
    /// <summary>
    /// Gives the dialog only while it is visible, so a closed one reads as null and Until can wait
    /// for the next.
    /// </summary>
    static NoticeTip? Notice => UI.Tip.GetBaseUI<NoticeTip>(UIType.Tip_Notice) is { } tip && tip.Object.ActiveInTree ? tip : null;

    [Fact]
    public void A_new_player_gets_the_patch_and_goes_on()
    {
        using var server = StartServer();
        Client.Config.UpdateURL = server.Address + "/update";
        // The patch number is -1 until a first check has run.
        Assert.Equal("1.0.-1", Step.CurrentVersion);
        var passed = 0;
        Step.DoUpdate(_ => passed++);
        Assert.Equal("登录服务器中，请稍后...", Screen!.labTip.Value);
        Assert.False(Screen.bar.Object.ActiveInTree);

        Until(() => passed > 0, 1 / 60f);
        Assert.Equal(("正在进入游戏...", 1), (Screen.labTip.Value, Screen.bar.Value));
        Assert.True(Screen.bar.Object.ActiveInTree);
        Assert.Equal("1.0.2", Step.CurrentVersion);
        Assert.Contains("听潮", UResources.Load<string>("NickName"));
        // Two more seconds show that the callback is not run a second time.
        Seconds(2);
        Assert.Equal(1, passed);
    }

    [Fact]
    public void The_game_starts_with_the_update()
    {
        using var server = StartServer();
        ModConfig.Adjust = settings =>
        {
            var addresses = settings["Local"].AsObject()["URL"].AsObject();
            // The keys are copied first, because the loop writes to the object it walks through.
            foreach (var service in addresses.Keys.ToArray())
                addresses[service] = addresses[service].AsString().Replace("{server}", server.Address);
        };
        Client.Config.InitConfig(BuiltContent.Settings);
        // The test never calls DoUpdate itself; the client has to reach the update on its own.
        Client.StartsByItself = true;
        Until(() => Screen && Screen.labTip.Value == "正在进入游戏...");
    }

    [Fact]
    public void Nothing_is_asked_when_updates_are_switched_off()
    {
        ModConfig.Adjust = settings => settings["IgnoreUpdate"] = true;
        Client.Config.InitConfig(BuiltContent.Settings);
        var passed = 0;
        Step.DoUpdate(_ => passed++);
        // No frame has run since DoUpdate, so the callback must have come within the call.
        Assert.Equal((1, false, "正在进入游戏..."), (passed, Client.Config.IsInReview, Screen!.labTip.Value));
    }

    [Fact]
    public void Errors_let_the_player_choose()
    {
        Client.Config.UpdateURL = "http://127.0.0.1:1/";
        Step.DoUpdate(null);
        Until(() => Notice);
        Assert.Contains("Update Error Code:1001", TakeError());
        Assert.Equal(("重试", "退出"), (Notice!.labOK.Value, Notice.labNO.Value));
        // Retrying asks the same dead address, so the notice comes back and a second error has to
        // be taken.
        Notice.OkButton();
        Until(() => Notice);
        TakeError();
        Notice!.NoButton();
        Assert.True(App.QuitAsked);
    }

    [Fact]
    public void Downloads_that_cost_money_are_asked_for()
    {
        // With a phone that reports a mobile network, the patch is offered with its size first. In
        // the test with a real patch the download starts without a question.
        PhoneServices.Offer("com.vostrel.SDKManager", new Phone());
        Step.OnFindPatchUpdate("新内容", 1234.5f, null);
        Assert.Equal("新内容，资源大小:1234.5KB", Notice!.labText.Value);
        Assert.Equal("下载", Notice.labOK.Value);
        Notice.OkButton();
        Assert.Null(Notice);
        Step.OnError(new(9, ErrorCodeType.Tip, "x"));
        TakeError();
        Assert.Equal(("x", "重试"), (Notice!.labText.Value, Notice.labOK.Value));
    }

    [Fact]
    public void The_offer_of_a_new_version_stays_until_the_player_returns()
    {
        Client.Config.UpdateURL = "http://127.0.0.1:1/";
        Step.OnFindMainUpdate("新版本");
        // OK does not close this dialog, as the player may come back without having updated.
        Notice!.OkButton();
        Assert.Equal("新版本", Notice!.labText.Value);
        // Coming back from a pause closes the offer and checks again. The address is dead, so the
        // dialog that follows is the one for errors.
        App.Paused = true;
        App.Paused = false;
        Assert.Null(Notice);
        Until(() => Notice);
        Assert.Equal("重试", Notice!.labOK.Value);
        TakeError();
    }

    public sealed class Phone
    {
        public string getNetworkName() => "4G";
    }
}
