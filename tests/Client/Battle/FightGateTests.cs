/*
 * Checks which steps FightGate refuses while some fight is running, and how a run of automatic
 * boss fights counts, earns and ends. The running table gives each situation a name and an action
 * that brings the client into it, and the theory picks the action by that name. The tests of a run
 * play no fights: they send the campaign's events themselves, through Win or directly, and read
 * the counters of Campaign.
 */
using GameClient;

namespace Tests.Battle;

public sealed class FightGateTests : SignedInTest
{
    static ModCampaign Campaign => Client.Campaign;

    /// <summary>
    /// The names must match those in the theory's data, or the lookup throws. The values are
    /// actions because the table is static, while Client must be the one signed in for the test
    /// that runs them.
    /// </summary>
    static readonly Dictionary<string, Action> running = new()
    {
        ["nothing"] = () => { },
        ["the idle fight"] = () => Fight(GameMode.Campaign, Campaign.GetNowHookCampaign()),
        ["a boss fight"] = () => Campaign.GetNowHookCampaign()!.FightBoss(null),
        ["a run of boss fights"] = () => Campaign.VipAutoFightBosssLeftTimes = 3,
        ["a boss fight that another stage has replaced"] = () =>
        {
            Campaign.GetNowHookCampaign()!.FightBoss(null);
            // Starting the ordinary stage takes the place of the boss fight, so the gate must open
            // again.
            Campaign.GetNowHookCampaign()!.StartGame(null);
        },
        ["a trial"] = () => Fight(GameMode.Trial, Client.Trial[2033]),
        ["an arena fight"] = () => Fight(GameMode.Arena, Client.Arena.ArenaInfo),
        ["a maze floor"] = () => Fight(GameMode.Maze, Client.Maze.CurMazeInfo),
        ["the world boss's lobby"] = () => Fight(GameMode.WorldBoss, null),
        ["the world boss"] = () => Fight(GameMode.WorldBoss, Client.WorldBoss.GetCurrentField()),
        ["the prologue"] = () => Fight(GameMode.Tutorial, null),
    };

    /// <summary>
    /// Sets only what the gate looks at and starts nothing. For the world boss the map alone
    /// decides: null is the lobby, where all is allowed, and a field is the fight, where nothing
    /// is.
    /// </summary>
    static void Fight(GameMode mode, MapInfo? map)
    {
        Client.Game.Mode = mode;
        Client.Game.MapInfo = map;
    }

    [Theory]
    [InlineData("nothing", true, true)]
    [InlineData("the idle fight", true, true)]
    [InlineData("a boss fight", false, true)]
    [InlineData("a run of boss fights", false, true)]
    [InlineData("a boss fight that another stage has replaced", true, true)]
    [InlineData("a trial", false, false)]
    [InlineData("an arena fight", false, false)]
    [InlineData("a maze floor", false, false)]
    [InlineData("the world boss's lobby", true, true)]
    [InlineData("the world boss", false, false)]
    [InlineData("the prologue", false, false)]
    public void What_runs_decides_what_the_player_may_do(string fight, bool mayFight, bool mayLookElsewhere)
    {
        running[fight]();
        foreach (var step in Enum.GetValues<FightStep>())
            Assert.Equal((step, step == FightStep.GoElsewhere ? mayLookElsewhere : mayFight), (step, FightGate.RefusalOf(step) == null));
    }

    /// <summary>A finished run leaves the heroes on a beaten stage, so the next one begins with a victory that earns nothing.</summary>
    [Fact]
    public void A_run_adds_up_first_victories_only_and_ends_with_the_last_stage()
    {
        Campaign.NowHook = 1010;
        Campaign.VipAutoFightBosssLeftTimes = 5;
        // A stage that already had three stars uses up one fight of the run, 5 to 4, but earns no
        // gold. The first victory after it goes to 3 and adds exactly FirstGold.
        Win(1010, oldStars: 3);
        Assert.Equal((4, 0), (Campaign.VipAutoFightBosssLeftTimes, Campaign.AutoFightBossGolds));
        Win(1010, oldStars: 0);
        Assert.Equal((3, Campaign[1010]!.Data.FirstGold), (Campaign.VipAutoFightBosssLeftTimes, Campaign.AutoFightBossGolds));

        // The last stage of the last normal chapter has nothing after it, so the run must end
        // there although fights are left.
        Campaign.NowHook = Campaign.GetAllChapters(CampaignType.Normal)[^1].LastCampaign!.Data.MapID;
        Win(Campaign.NowHook, oldStars: 3);
        Assert.False(Campaign.IsVipAutoFightBoss);
    }

    [Fact]
    public void A_run_that_ends_with_its_fight_adds_nothing_to_the_next_one()
    {
        Campaign.VipAutoFightBosssLeftTimes = 5;
        // An item and a first victory fill the sums, so that the zeros below prove they were
        // emptied when the fight closed.
        Campaign.GetAutoFightBossRewards([new(Client.Item.FindItemByType(ItemType.SweepTicket)!, 1)]);
        Win(Campaign.NowHook, oldStars: 0);
        Campaign.GetNowHookCampaign()!.CloseGame();
        Assert.Equal((0, 0, 0), (Campaign.AutoFightBossRewards.Count, Campaign.AutoFightBossGolds, Campaign.AutoFightBossExps));
    }

    /// <summary>The player may have challenged the boss by hand since, and have paused that fight.</summary>
    [Fact]
    public void A_stopped_run_leaves_the_speed_of_the_next_fight_alone()
    {
        Campaign.VipAutoFightBosssLeftTimes = 5;
        // The order is the point: a fight starts during the run, the run is stopped, and the scale
        // of 0 stands for a pause. After ten seconds CheckTimer lets due timers go off, and none
        // may set the speed again.
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_Start, Campaign.NowHook, false);
        Campaign.VipAutoFightBosssLeftTimes = 0;
        Time.Scale = 0;
        Clock.Skip(TimeSpan.FromSeconds(10));
        Client.Timer.CheckTimer();
        Assert.Equal(0, Time.Scale);
    }

    /// <summary>
    /// An oldStars of 0 makes it a first victory, and 3 a repeated one.
    /// </summary>
    static void Win(int stage, int oldStars) => Client.EventMgr.SendEvent(EventEnum.Game_Campaign_Win, stage, oldStars, 3, false, false);
}
