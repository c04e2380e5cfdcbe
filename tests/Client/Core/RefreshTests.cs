/*
 * Covers three things around a refresh of the player's data: the order of the requests that
 * SyncAll sends and the moment it calls back, the waiting cover over the screen, and the reminder
 * for the idle chest. Serve answers the requests of the first test, while the other two feed
 * DataPack or Notifications directly and pass in the times they need.
 */
using GameClient;
using GameUI;
using ZorvPlugin.Pack;

namespace Tests;

public sealed class RefreshTests : SignedInTest
{
    [Fact]
    public void The_refresh_asks_in_its_order_and_answers_after_the_chests()
    {
        string[] awaited =
        [
            "System.TimeStamp", "Trumpet.GetNowMsg", "SignIn.GetData", "Altar.GetFreeState", "Shop.GetLastRefreshTime", "Mail.CheckNewMail",
            "Guild.IsNewRequest", "Activity.QueryActivity", "Carnival.GetCarnival", "Mall.InitLimitHero", "Friend.GetMyFriends",
            "Friend.GetMyBlackFriends", "ActivityShop.QueryShop", "Mall.InitLuckyOne", "Turn.GetTurn", "Chest.Refresh",
        ];
        string[] later =
        [
            "Arena.GetLeaderBoard", "Arena.SyncDefencePower", "Arena.GetTeam", "Player.GetBattlePowerBoard", "Player.GetLeaderBoard",
            "Player.SyncPlayerLevel", "Player.SyncBattlePower", "Campaign.ResetAdventureValue", "LimitTimeTask.UpdateInfo", "Mall.QueryPackage",
            "Campaign.RefreshOnlineReward", "Player.CheckMonthCard", "Mine.GetTeam", "Glory.GetTeam",
        ];
        var answeredAt = "";
        // The callback notes which answer is being handled, so "Chest.Refresh True" proves that it
        // runs with the last awaited answer and does not wait for the later requests.
        Client.System.SyncAll(success => answeredAt = $"{ModAnalytics.GetNowPackMethod()} {success}");
        var asked = Serve().Select(request => request.Split(' ')[0]).Distinct().ToList();
        // Distinct keeps the first appearance of a name, and Take leaves room for further requests
        // after these.
        Assert.Equal([.. awaited, .. later], asked.Take(awaited.Length + later.Length));
        Assert.Contains("ActivityShop.GetLastRefreshTime", asked);
        Assert.Equal("Chest.Refresh True", answeredAt);
    }

    [Fact]
    public void What_the_player_asks_during_the_refresh_is_covered_until_its_own_answer()
    {
        PackItem refresh = new(), own = new();
        Client.Network.StopWaiting();
        Client.Network.IsShowWaiting = false;
        // Sent while IsShowWaiting is off, so it raises no cover, and its answer must not lift the
        // cover of the other request.
        Client.DataPack.OnRequest(refresh);
        Assert.False(IsCovered());
        Client.Network.IsShowWaiting = true;
        Client.DataPack.OnRequest(own);
        Client.DataPack.OnResponse(1, refresh);
        Assert.True(IsCovered());
        Client.DataPack.OnResponse(1, own);
        Assert.False(IsCovered());

        static bool IsCovered() => UI.Tip.GetBaseUI(UIType.Tip_Waiting) is var tip && tip && tip.Object.Active;
    }

    [Theory]
    [InlineData(100, true)]
    [InlineData(0, false)]
    public void The_idle_chest_reminds_when_it_will_be_full(int secondsLeft, bool reminds)
    {
        var shown = new List<string>();
        Notifications.Show = (_, text) => shown.Add(text);
        // Sets the start so that start + MaxOnlineRewardTime falls secondsLeft from now. With 0
        // the chest is full already and no reminder comes.
        Client.Campaign.OnlineStartTime = Client.System.NowTimeStamp + secondsLeft - Client.Campaign.MaxOnlineRewardTime;
        Client.System.CumulativeOnline();
        Notifications.Check(DateTime.UtcNow.AddSeconds(secondsLeft - 30));
        Assert.Empty(shown);
        Notifications.Check(DateTime.UtcNow.AddSeconds(secondsLeft + 1));
        Assert.Equal(reminds, shown is ["咚！你被挂机奖励宝箱砸中，快来领取吧~"]);
    }
}
