using ZorvPlugin.Http;
using ZorvPlugin.Security;

namespace GameClient;

public partial class ModSystem
{
    /// <summary>A clock outside these, in seconds since 1970, is none.</summary>
    const long Year2000 = 946684800, Year2100 = 4102444800;

    static PackItem Request(string action, JArray arguments) => new() { M = "System", A = action, P = arguments };

    /// <summary>Sets the game's clock by the server's, unless that tells an impossible time.</summary>
    public void SyncTime(Action<bool>? onDone)
    {
        var pack = Request("TimeStamp", []);
        pack.NotShowWating = true;
        pack.CallBack = answer =>
        {
            if (!answer.Success)
                return;
            if (answer.Msg![0].AsLong() is > Year2000 and < Year2100 and var time)
                timeOffset = time - LocalTimeStamp;
            lastCheck = NowTimeStamp;
            if (Client.IsInited)
                Client.Ins.TellClockSet();
        };
        pack.OnDone = onDone;
        Client.DataPack.AddPack(pack);
    }

    /// <summary>Refreshes what the server may have changed since the player was here. The callback waits for the first half.</summary>
    public void SyncAll(Action<bool>? onDone)
    {
        SyncTime(null);

        // On television no waiting tip covers the city for the refresh, but it does for what the player asks meanwhile.
        Client.Network.IsShowWaiting = !Client.Config.IsTVMode;
        Client.Chat.Trumpet.GetNowMsg(null);
        Client.SignIn.RefreshSignIn(null);
        Client.Altar.RefreshAllAltars(null);
        Client.Shop.CheckAllShopsAutoRefresh(null);
        Client.Mailbox.CheckNewMail(null);
        Client.Guild.QueryNewRequest(null);
        Client.Activity.QueryActivity(null);
        Client.Carnival.GetCarnival(null);
        Client.LimitHero.QueryLimitHero(null);
        Client.Friend.InitMyFriends(true, null);
        Client.Friend.InitMyBlackFriends(true, _ => Client.Chat.GetHistoryMessage());
        Client.ActivityShop.QueryShop(_ => Client.ActivityShop.CheckAllShopsAutoRefresh(null));
        Client.Mall.QueryLuckyOne(null);
        Client.Turntable.GetTurntable(null);
        Client.Chest.RefreshAllChests(null);

        // The caller waits for the requests above; those below are answered while the city is shown.
        Client.DataPack.AddCallBack(onDone);
        Client.Bag.CheckItem();
        Client.Artifact.Check(null);
        Client.Arena.GetLeaderBoard(null);
        Client.Arena.SyncTotalBattlePower(null);
        Client.Arena.RefreshDefenceTeam(null);
        Client.Leaderboard.GetTotalBattlePowerBoard(null);
        Client.Leaderboard.GetPlayerLevelLeaderBoard(null);
        Client.Me.SyncPlayerLevel(null);
        Client.Me.SyncTotalBattlePower(null);
        Client.Campaign.ResetAdventureValue(null);
        Client.LimitTimeTask.UpdateInfo(null);
        Client.Mall.QueryPackage(isShowWaiting: false, null);
        Client.Campaign.RefreshOnlineReward(null);
        Client.Player.CheckMonthCard();
        Client.Mine.RefreshDefenceTeam(null);
        Client.Glory.RefreshDefenceTeam(null);
        Client.Network.IsShowWaiting = true;
    }

    /// <summary>Asks for what pushes would have told while the connection was down.</summary>
    void OnConnected(EventEnum type, object[] args)
    {
        if (!Client.IsInited)
            return;
        Client.Mailbox.CheckNewMail(null);
        Client.Guild.GetMyGuildInfo(null);
        Client.Chat.GetHistoryMessage();
    }

    /// <param name="onDone">Gets whether the request succeeded, the code's state and its rewards.</param>
    public void UseRewardCode(string rewardCode, Action<bool, RewardCodeState, List<RewardItemInfo>?> onDone)
    {
        var state = RewardCodeState.NotExist;
        List<RewardItemInfo>? rewards = null;
        Client.DataPack.Request("System", "UseRewardCode", [rewardCode], reply =>
        {
            state = reply[0].AsEnum<RewardCodeState>();
            rewards = [];
            if (state == RewardCodeState.Success)
            {
                rewards.AddRange(RewardItemInfo.ReadRewards(reply[1].AsArray()));
                Client.Bag.ApplyItemAmount(reply[2].GetArray(), rewards);
            }
            Client.EventMgr.SendEvent(EventEnum.System_UseRewardCode);
        }, success => onDone(success, state, rewards));
    }

    /// <param name="reportStr">The reasons.</param>
    /// <param name="message">The reported chat message.</param>
    public void ReportPlayer(string playerId, string reportStr, string? message, Action<bool>? onDone)
    {
        var pack = Request("ReportPlayer", [playerId, reportStr, message]);
        pack.OnDone = onDone;
        Client.DataPack.AddPack(pack);
    }

    /// <summary>Reports the start of the game to the device service.</summary>
    public void DeviceActive()
    {
        var config = Client.Config;
        KeyValuePair<string, string>[] form =
        [
            new("access", config.Channel), new("ptype", $"{config.PType}"), new("spID", $"{config.SubPackID}"),
            new("dvID", config.DeviceID), new("osID", $"{config.Platform}"), new("vID", $"{config.VersionCode}"),
        ];
        HttpManager.SimplePost(config.DeviceURL, form, (error, _) =>
        {
            if (error != null)
                Log.Error("Device active error : " + error);
        });
    }

    static string HookTimeKey => Client.Me.PlayerID + "_RecordHookTime";

    /// <summary>Remembers now as the start of the time away, also for a game that ends without warning.</summary>
    public void RecordHookTime()
    {
        if (!Client.IsInited)
            return;
        PlayerPrefsAES.SetLong(HookTimeKey, NowTimeStamp);
        Preferences.Save();
    }

    /// <summary>
    /// Returns the seconds since <see cref="RecordHookTime"/>, or 0 when nothing was recorded. A player who has started afresh under the
    /// same id was not away before that.
    /// </summary>
    public long GetHookTime() =>
        Client.IsInited && NowTimeStamp is var now ? now - Math.Max(PlayerPrefsAES.GetLong(HookTimeKey, now), Client.Me.CreateAt) : 0;

    /// <summary>The device's clock may have changed while the game was minimised.</summary>
    protected override void OnPaused(bool paused)
    {
        if (paused || !Client.IsInited)
            return;
        if (Client.Config.IsLogEnable)
            Log.Info("SyncTime");
        SyncTime(null);
        Client.Mailbox.CheckNewMail(null);
    }
}
