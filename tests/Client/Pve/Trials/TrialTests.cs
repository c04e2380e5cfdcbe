/*
 * Plays trials through the client against the test server and checks that both sides agree on
 * plays, rewards, wins and teams. Requests only queue up; Serve has them answered, so every check
 * of an answer comes after it. Some tests go through the dialogs, others through Ask, which sends
 * a raw request that the client's own checks would hold back. SignIn then replaces what the client
 * believes with what the server has stored.
 */
using GameClient;
using GameUI;
using ZorvPlugin.Data.Json;
using ZorvPlugin.UI;

namespace Tests.Pve.Trials;

public sealed class TrialTests : SignedInTest
{
    /// <summary>A chapter that admits every hero and is open today, whichever day the tests run on.</summary>
    static TrialChapter Open => Client.Trial.GetAllChapters().First(chapter => chapter.TodayCanEnter && chapter.HeroType == 0);

    /// <summary>
    /// The answer arrives in the callback while Serve runs, so the flag must be read after it. A
    /// request that is never answered counts as refused, because the flag starts as false.
    /// </summary>
    bool Ask(string action, JArray arguments)
    {
        var agreed = false;
        Client.DataPack.Request("Trial", action, arguments, null, success => agreed = success);
        Serve();
        return agreed;
    }

    /// <summary>
    /// All plays but one are swept, so with 5 plays 4 are paid for and 1 remains. Sweeping 2 more
    /// is then Limited on the client, and the server refuses both 2 and -1. The new login shows
    /// that the refusals have cost no play.
    /// </summary>
    [Fact]
    public void A_sweep_costs_gems_and_plays_and_the_server_keeps_the_limit()
    {
        var trial = Open.Trials[0];
        var (gems, plays) = (Client.Me.Gem.Amount, trial.RemainPlayTimes);
        trial.Sweep(plays - 1, (_, rewards) => Assert.NotEmpty(rewards));
        Serve();
        Assert.Equal(gems - (plays - 1) * trial.SweepGemCost, Client.Me.Gem.Amount);
        Assert.Equal(CampaignEnterState.Limited, trial.GetSweepState(2, true));
        Assert.False(Ask("Sweep", [trial.Data.MapID, 2]));
        Assert.False(Ask("Sweep", [trial.Data.MapID, -1]));
        SignIn();
        Assert.Equal(1, trial.RemainPlayTimes);
    }

    [Fact]
    public void The_preview_turns_grey_when_a_sweep_uses_the_last_play()
    {
        TrialsLevelBoard.Show(Open);
        UI.Dialog.GetBaseUI<TrialsLevelBoard>(UIType.Menu_TrialsLevel)!.item[0].BtnEnterTrial();
        // The label is kept from before the sweep, so the last check demands that the preview
        // already open is repainted, not merely that a new one is drawn grey.
        var label = GetItemPreviewDialog.instance!.labOKText;
        Assert.False(PlaxoGrey.IsGrey(label));
        UseSweepDialog.Show(Open.Trials[0]);
        UseSweepDialog.instance!.BtnMax();
        UseSweepDialog.instance.UseButton();
        Serve();
        UI.Dialog.CloseDialog(UIType.Dialog_GetItem);
        Assert.True(PlaxoGrey.IsGrey(label));
    }

    /// <summary>
    /// The wave is the one in which the fight ended: ending in wave 3 pays 1 box, in wave 4 it pays
    /// 2, and only wave 5 wins, pays all 3 and unlocks the next trial.
    /// </summary>
    [Theory]
    [InlineData(1, 0, false)]
    [InlineData(3, 1, false)]
    [InlineData(4, 2, false)]
    [InlineData(5, 3, true)]
    public void The_end_pays_the_boxes_of_beaten_waves_once(int wave, int boxes, bool isWin)
    {
        // Clearing the stored progress locks the second trial again; otherwise its start could be
        // accepted below.
        OnServer(player => player.State["Trial"]!["Info"]!.AsObject().Clear());
        var (trial, next) = (Open.Trials[0], Open.Trials[1]);
        Assert.False(Ask("Start", [next.Data.MapID]));
        Assert.True(Ask("Start", [trial.Data.MapID]));
        Assert.False(Ask("GetReward", [trial.Data.MapID, 2, 4]));
        trial.EndGame(wave, null);
        Serve();
        Assert.Equal(boxes, trial.Rewards.Count(box => box.Opened));
        Assert.Equal(isWin, next.Unlocked);
        Assert.False(Ask("End", [trial.Data.MapID, wave]));
    }

    /// <summary>The heroes wear no equipment. The last case is hopeless.</summary>
    [Theory]
    [InlineData(2011, 10, 1, EventEnum.Game_Trial_Win)]
    [InlineData(2023, 40, 4, EventEnum.Game_Trial_Win)]
    [InlineData(2035, 80, 7, EventEnum.Game_Trial_Win)]
    [InlineData(2035, 10, 1, EventEnum.Game_Trial_Fail)]
    public void A_team_of_the_stages_level_wins_and_the_end_comes_once(int stage, int level, int rating, EventEnum end)
    {
        OnServer(player => player.Exp.Add(2_000_000));
        // A fixed seed makes the fight run the same each time, so the expected winner does not
        // depend on luck.
        RandomStream.Rules.Seed(1);
        var trial = Client.Trial[stage]!;
        // An ID is the kind times 1000 plus 1, so 8036 becomes 8036001. The division drops
        // fractions: levels 10, 40 and 80 give 3, 4 and 5 as second argument.
        trial.Team.SetHeros([.. new[] { 8036, 8001, 8033, 8026, 8030 }.Select(kind => new HeroInfo(kind * 1000 + 1, 3 + level / 30, rating, level, 0, 0, 0, 1, null))]);
        List<EventEnum> ends = [];
        foreach (var type in (EventEnum[])[EventEnum.Game_Trial_Win, EventEnum.Game_Trial_Fail])
            Client.EventMgr.AddListener(type, (raised, _) => ends.Add(raised));
        trial.StartGame(null);
        Answer("""[0,[{"Boxs":[{"WaveCount":5}]}]]""");
        var start = Time.Now;
        // The limit keeps a fight without an end from hanging the test; the list then stays empty
        // and the comparison fails.
        while (ends.Count == 0 && Time.Now - start < trial.Data.Time + 10)
            Seconds(1);
        // A second end event would need time to appear, so the game runs on before the list is
        // compared.
        Seconds(3);
        Assert.Equal([end], ends);
        if (end == EventEnum.Game_Trial_Win)
            Assert.Equal($"{trial.Data.EnterLevel}", TrialsPlayPage.instance!.txtBossLevel.Value);
    }

    [Fact]
    public void Who_has_lost_a_trial_with_an_empty_place_in_the_team_is_told_so_first()
    {
        var trial = Open.Trials[0];
        trial.Team.SetHeros([Client.Me.GetMyHeros()[0]]);
        trial.StartGame(null);
        Serve();
        while (LoadingBar.IsShowing)
            Seconds(1);
        TrialsPlayPage.instance!.Leave();
        Serve();
        Assert.Equal("FightPrepareBoard", UI.Dialog.GetBaseUI<TrialFinishDialog>(UIType.Dialog_TrialFinish)!.gotoButtons[0].strGotoViewName);
        Assert.Equal(0, trial.Team.ActualCount);
    }

    /// <summary>Chance chooses the waves, so any of them can be the last, whose leader is shown as the great one.</summary>
    [Fact]
    public void Each_wave_has_one_leader() =>
        Assert.All(Client.Trial.GetAllChapters().SelectMany(chapter => chapter.Trials.Values).SelectMany(trial => trial.LevelData!.EnemyGroups),
            group => Assert.Single(group.Enemys, enemy => enemy.BossType != BossType.Normal));

    /// <summary>
    /// The same gesture is made while loading, while fighting and while the result is shown. Only
    /// the second may open the pause, which must be resumed before leaving.
    /// </summary>
    [Fact]
    public void A_minimized_window_pauses_a_trial_but_neither_its_start_nor_its_result()
    {
        Open.Trials[0].StartGame(null);
        Serve();
        Minimize();
        Assert.Equal(UIType.None, UI.Dialog.CurrentDialog);
        while (LoadingBar.IsShowing)
            Seconds(1);
        Minimize();
        Assert.Equal(UIType.Dialog_Pause, UI.Dialog.CurrentDialog);
        PauseDialog.Resume();
        TrialsPlayPage.instance!.Leave();
        Serve();
        Minimize();
        Assert.Equal(UIType.Dialog_TrialFinish, UI.Dialog.CurrentDialog);

        static void Minimize()
        {
            App.Paused = true;
            App.Paused = false;
        }
    }

    [Fact]
    public void A_chapter_of_one_kin_leaves_the_others_out_of_the_stored_team()
    {
        var trial = Client.Trial[2041]!;
        var team = new TrialFormation(trial).CopyTeam();
        // At least one hero must stay and at least one must go. Without this, an empty team would
        // pass the next check, and so would a stored team that needed no filtering.
        Assert.InRange(team.ActualCount, 1, trial.Team.ActualCount - 1);
        Assert.All(team.Heros.OfType<HeroInfo>(), hero => Assert.Contains(hero, trial.GetAvailableHeros()));
    }
}
