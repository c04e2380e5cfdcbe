/*
 * Goes through the tabs of the ranking board and then wins and loses titles. Walk sets a long
 * nickname before it opens the board, so the pictures show it. RobTitles comes last because it
 * changes the ladder and the campaign progress on the server: the player takes two titles, and
 * another player takes one of them back.
 */
using GameClient;
using GameUI;
using Server.Game;

namespace Tour;

/// <summary>Every leaderboard, a player's card, and titles that are robbed and lost.</summary>
sealed class Rankings : IFeature
{
    const int ArenaTitle = 32002;
    const int CampaignTitle = 32001;

    /// <summary>It has to fit beside the VIP badge in the bar above the menus, and into each row.</summary>
    const string LongestName = "天地玄黄宇宙洪荒";

    public void Walk(Guide guide)
    {
        guide.OnServer(player => player.Profile["Nickname"] = LongestName);
        Open(guide);
        guide.Picture("Arena");
        guide.Visit<ChatPlayerInfoDialog>(guide.Cell<ArenaRankingItem>(3));
        foreach (var (tab, line) in new[] { ("历险", "最高通关："), ("等级", "侠士经验："), ("战力", "总战斗力：") })
        {
            guide.Tap(tab, within: guide.Find("tabs"));
            guide.ExpectText(line);
        }
        guide.Picture("Power");
        guide.Tap("侠义");
        guide.ExpectText("侠义值：");
        guide.Picture("Honour");
        // For these tabs it is enough that a first row can be found, whatever kind of list item it
        // is.
        foreach (var tab in (string[])["帮会", "秘境", "官职"])
        {
            guide.Tap(tab, within: guide.Find("tabs"));
            guide.Cell<BaseLoopListItem>(0);
        }
        guide.Tap("神器");
        guide.Cell<ArtifactRankingItem>(0);
        guide.Picture("Artifacts");
        RobTitles(guide);
    }

    static void Open(Guide guide)
    {
        guide.Tap("排行榜");
        guide.Expect<RankingBoard>();
    }

    static void RobTitles(Guide guide)
    {
        // Swaps the player with whoever holds index 0, which puts the player at the top of the
        // arena and makes the title there free to rob.
        guide.Change(world => new ArenaLadder(world, Client.Me.PlayerID).Swap(Client.Me.PlayerID, new ArenaLadder(world, Client.Me.PlayerID).Players[0]));
        guide.OnServer(player => player.State["Campaign"]!["ClearLevel"] = 1080);
        // The mark has to reach the client before the board is opened.
        guide.Expect(() => Client.Arena.RankingNotify.IsNotify);
        Open(guide);
        guide.Picture("Title");
        guide.Tap("抢夺称号");
        guide.ExpectMessage("抢夺称号成功");
        guide.Expect(Client.Item[ArenaTitle]!.NowAmount == 1 && !Client.Arena.RankingNotify);
        guide.Tap("历险", within: guide.Find("tabs"));
        guide.Tap("抢夺称号");
        guide.Expect(() => Client.Item[CampaignTitle]!.NowAmount == 1 && !Client.Leaderboard.CampaignNotify);

        // The other player first takes over the player's place in the ladder and then claims the
        // title. The player's own copy must drop to 0 without any tap on this side.
        var robber = guide.Another("阿福", grown: true);
        guide.Change(world => new ArenaLadder(world, robber.ID).Swap(robber.ID, Client.Me.PlayerID));
        robber.Ask("Player.TitleRob", 1, 1);
        guide.Expect(() => Client.Item[ArenaTitle]!.NowAmount == 0);
    }
}
