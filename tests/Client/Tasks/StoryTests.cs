/*
 * Plays the main story, with the daily tasks and achievements beside it, from the client through
 * to the server. Many tests put the player on a step with StartAt, raise game events, claim with
 * GetReward and call Serve, which has the waiting requests answered and returns them; only then is
 * the next step current. Others read the story's tables and check the talks and texts in them.
 * Which talk comes before a boss depends on the step, the stages beaten and the talks already
 * told.
 */
using GameClient;
using GameUI;
using Server.Game;

namespace Tests;

public sealed class StoryTests : SignedInTest
{
    static MainTaskInfo Current => Client.MainTask.CurTaskInfo!;
    static string OpenTasks => string.Join(' ', Client.MainTask.NowTaskList().Select(task => task.CurTaskData.ID));

    /// <summary>
    /// Writes the step into the player's state on the server; the client shows it at once, as tests
    /// read Current straight afterwards.
    /// </summary>
    void StartAt(string step) => OnServer(player => player.State.Object("MainTask")["TaskId"] = step);

    /// <summary>
    /// The last two arguments are the level before and after, and tasks count the difference:
    /// RaiseHero(50) goes from 1 to 51 and adds 50.
    /// </summary>
    static void RaiseHero(int levels) => Client.EventMgr.SendEvent(EventEnum.Hero_UpgradeLevel, 8001001, 1, 1 + levels);

    [Fact]
    public void A_step_counts_once_across_sign_ins_and_leads_to_the_next()
    {
        StartAt("1-2");
        RaiseHero(1);
        Assert.Single(Serve(), request => request.StartsWith("MainTask"));
        // The new sign-in reads the progress back from the server, so 1/2 proves that the one
        // request carried it there.
        SignIn();
        Assert.Equal("1/2", Current.ProgressStr);

        // This goal is met when step 1-3 opens, not when it is done, so it must stay open while
        // 1-2 is merely completed and turn with the claim.
        var reached = TaskChecker.CreateChecker("TaskComplete", "1-3", 1, null);
        reached.Enabled = true;
        RaiseHero(1);
        Assert.True(Client.Task.MainTaskNotifyMark.IsNotify);
        Assert.False(reached.Completed);
        Current.GetReward(null);
        Serve();
        Assert.Equal("1-3", OpenTasks);
        Assert.True(reached.Completed);
    }

    /// <summary>The day allows some things only so often, so what was done before the step must do.</summary>
    [Fact]
    public void Later_steps_count_already_now()
    {
        StartAt("1-9");
        // The speed-up completes 1-9 itself. The talk is over before its step opens, yet both 1-10
        // and 1-11 must be complete when the story arrives there.
        Client.EventMgr.SendEvent(EventEnum.Game_SpeedUp, 1006, 3);
        Client.EventMgr.SendEvent(EventEnum.Task_Talk);
        Serve();
        foreach (var step in (string[])["1-10", "1-11"])
        {
            Current.GetReward(null);
            Serve();
            Assert.Equal(step, Current.CurTaskData.ID);
        }
        Assert.True(Current.IsCompleted);

        StartAt("2-3");
        Assert.False(Current.IsCompleted); // The end of another talk is not its own.
    }

    /// <summary>Television shows no busy sign just after the sign-in, which would keep the player from pressing twice.</summary>
    [Fact]
    public void Who_presses_twice_claims_once()
    {
        StartAt("1-9");
        Client.EventMgr.SendEvent(EventEnum.Game_SpeedUp, 1006, 3);
        Serve();
        Current.GetReward(null);
        // Both presses come before Serve, so the second one meets a claim that is still without an
        // answer and must send nothing.
        Current.GetReward(null);
        Assert.Single(Serve(), request => request.StartsWith("MainTask.GetTaskReward"));
        Assert.Equal("1-10", Current.CurTaskData.ID);
    }

    [Fact]
    public void The_citys_panel_shows_what_a_run_of_fights_achieves_meanwhile()
    {
        OnServer(player => player.Today.Remove("DailyTask"));
        Client.Login.InitLogin();
        MainUI.Show();
        Frames();
        Client.EventMgr.SendEvent(EventEnum.Game_Campaign_Win, 1006, 0, 3, false, false);
        // The panel is not shown again after the win, so the task's name can only come from its
        // following the event.
        Frames(2);
        Assert.Equal("【会会大妖】", MainTaskContent.instance!.Object.GetBelow<MainDailyTaskItem>()!.txtTaskName.Value);
    }

    /// <summary>The button names the reward also where the next boss is beaten, and where no stage follows.</summary>
    [Theory]
    [InlineData(1008)]
    [InlineData(1080)]
    public void The_way_onward_begins_with_the_reward_of_a_step_that_is_done(int stage)
    {
        OnServer(player =>
        {
            player.State.Object("MainTask")["TaskId"] = "8-11";
            player.State.Object("Campaign")["ClearLevel"] = 1080;
            player.State.Object("Campaign")["BoxCount"] = 0;
        });
        // ClearLevel 1080 puts both stages behind the player: after 1008 the next boss is beaten
        // too, and 1080 is the last stage. Step 8-11 is done either way, so the button must claim
        // it and lead to 9-1.
        Client.Game.MapInfo = Client.Campaign[stage];
        AdventurePlayBoard.Show();
        var board = AdventurePlayBoard.instance!;
        Assert.Equal("领取奖励", board.txtFight.Value);
        board.FightButton();
        Serve();
        Assert.Equal("9-1", Current.CurTaskData.ID);
    }

    [Theory]
    [InlineData(false, "照着图谱备料")]
    [InlineData(true, "这件是你自己打的？")]
    public void The_story_sends_nobody_on_an_errand_that_is_done(bool isDone, string line)
    {
        StartAt("2-10");
        // The event comes while 2-10 is current, but it is 2-11 that asks for it.
        if (isDone)
            Client.EventMgr.SendEvent(EventEnum.Equip_BuildEquip, 0, Array.Empty<ItemAmount>());
        Client.Campaign.ClearLevel = 1015;
        // ClearLevel was set by hand, so the step is told to look at it before its reward is
        // claimed.
        Current.CheckProgress();
        Current.GetReward(null);
        Serve();
        Assert.Equal(("2-11", isDone), (Current.CurTaskData.ID, Current.IsCompleted));
        Client.MainTask.CurTalkManager.OnNextTalk();
        // The dialog picks its talk by whether the errand is done, so each case expects a
        // different opening.
        Assert.Contains(line, UI.Help.GetBaseUI<MainStoryDialog>(UIType.Help_MainStory)!.Right.txtContent.Value);
    }

    /// <summary>Its pictures and rings are numbered like the isles.</summary>
    [Fact]
    public void After_each_isle_the_bell_speaks_first_with_one_piece_more()
    {
        var isles = Client.Campaign.GetAllChapters(CampaignType.Normal);
        var last = isles.Select(isle => $"{isle.Campaigns.Values.Last().Data.MapID}").ToList();
        // Finds each isle's closing boss among the steps' goals and takes the step after it. The
        // steps keep the order of the table, so the index below is the isle's only if the table
        // follows the isles.
        var next = Client.MainTask.GetAllMainTaskData().Where(step => step.GoalType == "TaskCampaign" && last.Contains(step.GoalParam)).Select(step => step.NextData!).ToList();
        // Index counts from 0: the first isle expects speaker 8911 and Bell_Ring_1, the eighth
        // 8918 and Bell_Ring_8. OfType drops a talk that is null, so a step without a DoneTalk is
        // checked by its other talk alone.
        foreach (var (isle, step) in next.Index())
            foreach (var talk in new[] { step.TalkItems, step.DoneTalk }.OfType<List<MainTaskTalkData>>())
            {
                Assert.Equal((8911 + isle, $"Bell_Ring_{isle + 1}"), (talk[0].TalkerID, talk[0].AudioName));
                Assert.True(Sprite.Find($"speaker-{talk[0].TalkerID}"));
            }
        // Guards the loop above, which would pass without checking anything if no step matched.
        Assert.Equal(8, next.Count);
    }

    /// <summary>The player can beat the next bosses before the errand, most of all in a run of automatic fights.</summary>
    [Fact]
    public void Errands_speak_of_no_stage_that_may_be_beaten_by_then()
    {
        var isles = Client.Campaign.GetAllChapters(CampaignType.Normal);
        var places = isles.SelectMany(isle => isle.Campaigns.Values).Select(stage => stage.Data.MapName).Concat(isles.Select(isle => isle.Name)).ToList();
        // Gathers the offending texts instead of stopping at the first, so a failure lists each
        // one with its step. Fights and talks are left out, since only errands can be overtaken.
        Assert.Empty(
            from step in Client.MainTask.GetAllMainTaskData()
            where step.GoalType is not ("TaskCampaign" or "TaskTalk")
            from text in (step.TalkItems ?? []).Concat(step.DoneTalk ?? []).Select(line => line.Content).Append(step.Description)
            where places.Exists(text.Contains)
            select $"{step.ID}: {text}");
    }

    [Theory]
    [InlineData("1-13", 1009, 1010, true)]
    [InlineData("1-15", 1009, 1010, false)] // It has begun with the talk.
    [InlineData("2-6", 1013, 1014, false)] // Errands may wait.
    [InlineData("2-8", 1014, 1015, true)]
    [InlineData("2-19", 1020, 1021, true)] // The next isle opens with a talk.
    [InlineData("1-8", 1060, 1010, false)] // Long behind the player.
    public void The_story_is_told_before_the_boss_to_whom_it_leads(string step, int beaten, int stage, bool isTold)
    {
        StartAt(step);
        // In all rows but the last the stage is the next one after the beaten one. In the last,
        // 1010 lies far below 1060, so no talk is due.
        Client.Campaign.ClearLevel = beaten;
        Assert.Equal(isTold, Client.MainTask.TalksBefore(Client.Campaign[stage]!).Count > 0);
    }

    /// <summary>The second and the fourth isle open with an errand, which may be done by then.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_bell_rings_in_the_order_of_the_isles_also_for_who_leaves_errands_undone(bool hasTried)
    {
        StartAt("1-11");
        if (hasTried)
            Client.EventMgr.SendEvent(EventEnum.Game_Trial_Enter, 1001, 1);
        List<string> talks = [];
        foreach (var isle in Client.Campaign.GetAllChapters(CampaignType.Normal).Skip(1))
        {
            var stage = isle.Campaigns.Values.First();
            // Puts the player right before the isle's first boss; for a first stage of 1011 that
            // is 1010. The step itself stays 1-11 throughout, so the talks must be found ahead of
            // it.
            Client.Campaign.ClearLevel = stage.Data.MapID - 1;
            var steps = Client.MainTask.TalksBefore(stage);
            // Lines without a sound are kept by their text, so one list serves both checks: the
            // order of the rings and the line for a trial already made.
            talks.AddRange(steps.SelectMany(step => step.PresentTalk!).Select(line => line.AudioName ?? line.Content));
            // A told step is not given again, so each ring can appear once although no step is
            // ever claimed.
            steps.ForEach(step => step.IsTold = true);
        }
        Assert.Equal(Enumerable.Range(1, 7).Select(ring => $"Bell_Ring_{ring}"), talks.Where(line => line.StartsWith("Bell_Ring")));
        Assert.Equal(hasTried, talks.Contains("试炼场的汗你已经出过啦，我们这就上路。"));
    }

    [Fact]
    public void A_boss_who_is_met_during_an_errand_speaks_before_the_fight_and_not_again()
    {
        StartAt("1-14");
        Client.Campaign.ClearLevel = 1009;
        var step = Assert.Single(Client.MainTask.TalksBefore(Client.Campaign[1010]!));
        Assert.Equal("1-15", step.CurTaskData.ID);
        step.IsTold = true;
        // Hands the mark that 1-15 was told to the server; without it the sign-in below could not
        // know of it.
        Serve();

        SignIn();
        // ClearLevel was set on the client alone, so it is set again after the sign-in to bring
        // back the same situation.
        Client.Campaign.ClearLevel = 1009;
        Assert.Empty(Client.MainTask.TalksBefore(Client.Campaign[1010]!));
        // Completes the errand 1-14, so that the claim leads to 1-15 in the usual way.
        Client.EventMgr.SendEvent(EventEnum.Hero_UpgradeRank, 8001001, 2, 3);
        Current.GetReward(null);
        Serve();
        Assert.Equal("1-15", Current.CurTaskData.ID);
        Client.MainTask.CurTalkManager.OnNextTalk();
        // No dialog may open, since 1-15 had its say before the fight.
        Assert.Equal(UIType.None, UI.Help.CurrentHelp);
    }

    [Theory]
    [InlineData("2-9", "2-9")]
    [InlineData("3-1", "3-1 3-101")]
    [InlineData("9-1", "9-1 3-101")]
    [InlineData("9-2", "3-101")]
    public void Branches_open_at_their_parent_and_the_last_row_is_the_end(string step, string open)
    {
        StartAt(step);
        // The branch 3-101 opens beside 3-1 and stays open until it is done itself. At 9-2 the
        // main line has nothing more to offer, so the branch stands alone.
        Assert.Equal(open, OpenTasks);
    }

    [Theory]
    [InlineData("MainTask", "GetTaskReward", "0-1")]
    [InlineData("MainTask", "GetTaskReward", "6-5")]
    [InlineData("MainTask", "GetTaskReward", "8-11")]
    [InlineData("MainTask", "GetTaskReward", "2-101")]
    [InlineData("Task", "GetTaskReward", 1095)]
    [InlineData("Task", "GetTaskReward", 8010)]
    [InlineData("Task", "GetTaskReward", 3002)]
    [InlineData("Achieve", "GetAchieveReward", 3001)]
    [InlineData("Achieve", "GetAchieveReward", 3004)]
    [InlineData("Achieve", "GetAchieveReward", 1004)]
    public void The_server_pays_nothing_twice_or_too_early(string module, string action, object task)
    {
        // Starts as null, so an answer that never comes fails the check as well: Assert.False
        // accepts only a real false.
        bool? paid = null;
        // Main steps are named by text and the other tasks by number, so the argument keeps the
        // type that the row gives it.
        Client.DataPack.Request(module, action, task is int id ? [id] : [(string)task], null, success => paid = success, silent: true);
        Serve();
        Assert.False(paid);
    }

    [Fact]
    public void Achievements_of_a_chain_can_be_claimed_in_any_order()
    {
        // The later link comes first, so its claim must not wait for the one before it.
        foreach (var task in (TaskInfo[])[Client.Task[3003]!, Client.Task[3002]!])
        {
            task.GetReward(null);
            Serve();
            Assert.Equal(TaskState.Rewarded, task.State);
        }
    }

    [Theory]
    [InlineData(8001, 8002)]
    [InlineData(8002, 8001)]
    public void The_lead_who_was_not_picked_joins_after_the_second_isle(int picked, int other)
    {
        OnServer(player =>
        {
            player.State["Hero"] = new System.Text.Json.Nodes.JsonObject();
            player.State.Object("MainTask")["TaskId"] = "2-19";
        });
        Client.Hero.ChooseLead(picked, () => Client.Hero.FirstUnlock("听潮", null));
        Serve();
        Assert.Equal(picked, Assert.Single(Client.Me.GetMyHeros()).Data.Data.ID);
        // Leaves out the lines of speakers 9002 and 8901. CastLead turns the speaker in the table
        // into the lead meant for this player, so the same talk fits either choice.
        Assert.Equal([other, Client.Me.DefaultRoleID], Current.CurTaskTalkData!.Where(line => line.TalkerID is not (9002 or 8901)).Select(line => Client.Hero.CastLead(line.TalkerID!.Value)));

        Assert.Contains(Current.GetTaskReward(), reward => reward.Data.ID == other);
        Current.GetReward(null);
        Serve();
        // Sorted, because the heroes' order differs with the pick.
        Assert.Equal([8001, 8002], Client.Me.GetMyHeros().Select(hero => hero.Data.Data.ID).Order());
    }

    [Fact]
    public void The_event_that_completes_an_achievement_does_not_count_again_for_its_next_step()
    {
        OnServer(player => player.State["Achieve"] = new System.Text.Json.Nodes.JsonObject());
        RaiseHero(50);
        var chain = Client.Task.GetTask(TaskMode.AchieveTask).FindAll(task => task.Data.TaskType == "UpgradeHero");
        // The single event gives 50 to the whole chain. Counting it again for the step it opens
        // would show 100/300; the locked third step knows the 50 too.
        Assert.Equal(["Completed 50/50", "Doing 50/300", "Locked 50/1000"], chain.Select(task => $"{task.State} {task.ProgressStr}"));
    }
}
