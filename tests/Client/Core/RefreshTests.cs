using GameClient;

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
        Client.System.SyncAll(success => answeredAt = $"{ModAnalytics.GetNowPackMethod()} {success}");
        var asked = Serve().Select(request => request.Split(' ')[0]).Distinct().ToList();
        Assert.Equal([.. awaited, .. later], asked.Take(awaited.Length + later.Length));
        Assert.Contains("ActivityShop.GetLastRefreshTime", asked);
        Assert.Equal("Chest.Refresh True", answeredAt);
    }

    [Theory]
    [InlineData(100, true)]
    [InlineData(0, false)]
    public void The_idle_chest_reminds_when_it_will_be_full(int secondsLeft, bool reminds)
    {
        var shown = new List<string>();
        Notifications.Show = (_, text) => shown.Add(text);
        Client.Campaign.OnlineStartTime = Client.System.NowTimeStamp + secondsLeft - Client.Campaign.MaxOnlineRewardTime;
        Client.System.CumulativeOnline();
        Notifications.Check(DateTime.Now.AddSeconds(secondsLeft - 30));
        Assert.Empty(shown);
        Notifications.Check(DateTime.Now.AddSeconds(secondsLeft + 1));
        Assert.Equal(reminds, shown is ["咚！你被挂机奖励宝箱砸中，快来领取吧~"]);
    }
}
