/*
 * Follows the guild's dispatch tasks from sending a team to collecting, giving up or finishing at
 * once. Task looks a task up by its ID in the current list, TeamOf builds the team, and Starts
 * sends it and reports the outcome after Serve. The IDs in the constants belong to the test
 * account's list, and the hero IDs are chosen for what each hero is doing there.
 */
using GameClient;

namespace Tests;

public sealed class DispatchTests : SignedInTest
{
    const int Claimable = 2;
    const int OpenToAll = 4;
    const int ForTaoists = 7;

    static ModImmortalTask Tasks => Client.ImmortalTask;

    static ImmortalTaskInfo Task(int kind) => Tasks.GetTaskInfoList().Find(task => task.Data.ID == kind)!;

    static TeamInfo TeamOf(params int?[] heroes)
    {
        var team = new TeamInfo();
        team.LoadHero([.. heroes]);
        return team;
    }

    bool Starts(int kind, params int?[] heroes)
    {
        // Stays false if the callback reports a failure and also if it is not called at all.
        var started = false;
        Task(kind).Start(TeamOf(heroes), success => started = success);
        Serve();
        return started;
    }

    [Theory]
    [InlineData(OpenToAll, 8008001, true)]
    [InlineData(OpenToAll, 8036001, false)] // In the campaign.
    [InlineData(OpenToAll, 8024001, false)] // Away on another task.
    [InlineData(OpenToAll, 8012001, false)] // In the practice pond.
    [InlineData(OpenToAll, 8023001, true)] // Back, although the reward is not claimed.
    [InlineData(ForTaoists, 8008001, false)]
    [InlineData(ForTaoists, 8010001, true)]
    public void Only_free_heroes_who_meet_the_requirement_can_go(int kind, int hero, bool goes) => Assert.Equal(goes, Starts(kind, hero));

    [Fact]
    public void Finishing_at_once_costs_and_pays_what_the_board_shows()
    {
        Starts(OpenToAll, 8008001, 8009001, 8010001);
        var task = Task(OpenToAll);
        Assert.Equal(98, task.Duration);
        // The expected balance is taken before FinishNow, while the task still states its cost.
        var gems = Client.Me.Gem.Amount - task.FinishNowCost;
        // Honour is put last under item 11100, which is where the paid list must have it, and
        // shown[^1] reads it back below.
        List<(int, int)> shown = [.. task.RewardList.Select(item => (item.Data.ID, item.Amount)), (11100, task.Honour)];
        var honour = TaskChecker.CreateChecker("GetImmortalHonour", "", 9999, NormalTaskStat.Create());
        honour.Enabled = true;

        List<RewardItemInfo>? paid = null;
        task.FinishNow((_, rewards) => paid = rewards);
        Serve();
        Assert.Equal(shown, paid!.Select(item => (item.Data.ID, item.Amount)));
        Assert.Equal(shown[^1].Item2, honour.TaskProgress);
        Assert.Equal(gems, Client.Me.Gem.Amount);
        Assert.Equal(ImmortalTaskState.None, task.GetState());
    }

    [Fact]
    public void The_days_tasks_are_limited_but_giving_up_returns_one()
    {
        // Leaves room for one more start today, so the next one reaches the limit and giving it up
        // makes room again.
        OnServer(player => player.Today["ImmortalTask_Started"] = Client.Me.Guild!.LevelData.ImmortalCount - 1);
        Assert.False(Tasks.IsDayUsedUp);
        Assert.True(Starts(OpenToAll, 8008001));
        Assert.True(Tasks.IsDayUsedUp);
        Assert.False(Starts(ForTaoists, 8010001));
        Task(OpenToAll).GiveUp(null);
        Serve();
        Assert.False(Tasks.IsDayUsedUp);
        Assert.True(Starts(ForTaoists, 8010001));
    }

    [Fact]
    public void A_new_list_keeps_the_way_to_the_guilds_mark_and_leaves_no_dead_tasks()
    {
        // Lights the old task's mark before the list is replaced. If the old tasks stayed
        // attached, SubNotifyCount would exceed 1 after the update.
        Task(Claimable).CheckNotify();
        Tasks.SetLastRefreshTime(0);
        Tasks.UpdateInfo(null);
        Serve();
        Assert.Equal(1, Tasks.NotifyMark.SubNotifyCount);
        Assert.Contains(Client.Guild.NotifyMark, Tasks.NotifyMark.ParentMarks);

        Task(Claimable).GetReward(null);
        Serve();
        // Timers run once more here, so a task that is gone from the list would get its chance to
        // light the mark again.
        Client.Timer.CheckUpdateTimer();
        Assert.False(Tasks.NotifyMark.IsNotify);
    }
}
