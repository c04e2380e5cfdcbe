using Game;
using GameClient;
using GameUI;

namespace Benchmarks;

// Fights run in their scenes, at the double speed that players choose.
sealed partial class FreePlayer
{
    const float LongestFight = 400;

    /// <summary>The shown chance below which even the eager player turns back.</summary>
    const float Daring = .55f;

    /// <summary>The shown chance for which the patient player waits.</summary>
    const float Caution = .85f;

    /// <summary>The last boss that won, the team's power then, and the day.</summary>
    (int Stage, int Power, int Day) defeat;

    /// <summary>Whether a boss has won twice, after which somebody joins the team who heals the others.</summary>
    bool wantsHealer;

    bool BeatNextBoss()
    {
        var campaign = Client.Campaign;
        var stage = campaign[Math.Max(campaign.ClearLevel + 1, campaign.DefalutHookLevel)];
        if (stage is null || !Dares(stage) || Me.AdventureValue.NowValue < Me.AdventureValue.CostAmout)
            return false;

        var power = campaign.Team.TotalBattlePoint;
        guide.BackToCity();
        Ask(stage.StartGame);
        AdventurePlayBoard.Show();
        guide.Until(() => !LoadingBar.IsShowing);
        guide.Skip(TimeSpan.FromSeconds(Math.Max(0, campaign.MazeCountTime)));
        campaign.MazeCountTime = 0;
        var (begun, ended, fallen, weakest) = (0.0, 0.0, 0, 1f);
        Fight(stage.FightBoss, () =>
        {
            if (GameModeCampaign.Ins is { IsFightingBoss: true, State: CampaignGameState.Fight } mode)
            {
                if (isEager && !GameManager.ins.AutoUseSkill)
                    GameManager.ins.AutoUseSkill = true;
                (begun, ended, fallen) = (begun == 0 ? Time.Now : begun, Time.Now, mode.GetAllDeadHeroes().Count);
                foreach (var hero in mode.GetAliveHero())
                    weakest = Math.Min(weakest, hero.characterHealth.HP / hero.characterHealth.HPMax);
            }
            return guide.IsOpen<AdventureWinDialog>() || guide.IsOpen<DefeatBoard>();
        });
        diary.NoteBoss(stage.Data.MapID, stage.IsKillBoss, ended - begun, fallen, weakest);
        if (!stage.IsKillBoss)
        {
            wantsHealer |= defeat.Stage == stage.Data.MapID;
            defeat = (stage.Data.MapID, power, diary.Day);
        }
        return stage.IsKillBoss;
    }

    /// <summary>
    /// The patient player waits for nearly the power that the stage advises, the eager one only after a defeat, and then no longer than
    /// until he has grown by a twelfth. At the highest level heroes hardly grow any more, so both try again on the next day.
    /// </summary>
    bool Dares(CampaignInfo stage)
    {
        var growth = stage.WinRate < Caution ? 1.08 : 1.02;
        return stage.WinRate >= (isEager ? Daring : Caution)
            && (defeat.Stage != stage.Data.MapID || Client.Campaign.Team.TotalBattlePoint >= defeat.Power * growth
                || Me.Level.IsMaxLevel && diary.Day > defeat.Day);
    }

    bool Fight(Action<Action<bool>> start, Func<bool> isOver)
    {
        if (!Ask(start))
            return false;
        guide.Until(() => !LoadingBar.IsShowing);
        guide.Until(() =>
        {
            Time.Scale = Client.Game.BoostTimeScale;
            // A level that came with the time may be told over the beginning fight, whose result would wait below it.
            if (guide.IsOpen<LevelUpDialog>())
                UI.Dialog.CloseDialog(LevelUpDialog.ThisInfo.Type);
            return isOver();
        }, LongestFight, "the end of the fight");
        Time.Scale = 1;
        guide.BackToCity();
        return true;
    }

    bool IsDuelOver() => guide.IsOpen<ArenaVictoryBoard>() || guide.IsOpen<DefeatBoard>() || guide.IsOpen<TimeUpDialog>();

    /// <summary>One fight a visit in each trial ground that is open.</summary>
    void PlayTrials()
    {
        foreach (var ground in Client.Trial.GetAllChapters().Where(ground => IsOpen("Trial") && ground.TodayCanEnter))
            PlayTrial(ground);
    }

    bool PlayTrial(TrialChapter ground)
    {
        var team = TeamOf(ground.Trials[0].GetAvailableHeros().Where(hero => !hero.IsWorking).OrderByDescending(hero => hero.BattlePoint).DistinctBy(hero => hero.Data.Data.ID));
        guide.BackToCity();
        return ground.Trials.Values.LastOrDefault(trial => trial.CanEnter && team.TotalBattlePoint >= trial.Data.BattePoint) is { } hardest
            && Ask(done => hardest.SaveTeam(team, done))
            && Fight(hardest.StartGame, guide.IsOpen<TrialFinishDialog>);
    }

    /// <summary>Challenges the weakest rival on offer whose place is worth taking.</summary>
    bool PlayArena()
    {
        var arena = Client.Arena;
        if (!IsOpen("Arena") || !Ask(arena.RefreshInfo) || !Ask(arena.GetEnemy) || !arena.CanEnter)
            return false;
        guide.BackToCity();
        arena.SetBattleTeam(TeamOf(Team));
        return Fight(done => arena.StartGame(arena.EnemyPlayers!.MinBy(rival => (rival.Ranking > arena.Ranking, rival.DefencePower)), done), IsDuelOver);
    }

    bool PlayConquest()
    {
        var conquest = Client.Conquest;
        if (!IsOpen("Conquest") || !Ask(conquest.RefreshInfo))
            return false;
        guide.BackToCity();
        conquest.SetTeam(TeamOf(Team.Intersect(conquest.GetAvailableHeros(isAlive: true))));
        return Fight(conquest.GetConquest()!.StartGame, IsDuelOver);
    }

    bool PlayMine()
    {
        var mine = Client.Mine;
        List<GameClient.MineInfo> area = [];
        if (IsOpen("Mine"))
            Ask(_ => mine.InitInfo(mine.GetRequireMinePage(Me.Level), 1, (_, found) => area = found));
        if (area.Find(place => place is { IsMyMine: false, InSafeTime: false }) is not { } place)
            return false;
        guide.BackToCity();
        mine.SetBattleTeam(TeamOf(Team));
        mine.CurrentMine = place;
        place.OperationType = MineOperationType.Occupy;
        return Ask(done => mine.SaveTeam(mine.BattleTeam, done))
            && (place.IsOccupied ? Ask(done => place.GetTeam(done)) && Fight(place.StartGame, IsDuelOver) : Ask(place.StartGame));
    }

    /// <summary>Looks in and leaves.</summary>
    bool EnterMaze()
    {
        guide.BackToCity();
        return IsOpen("Maze") && Ask(done => Client.Maze.SaveTeam(TeamOf(Team), done)) && Fight(Client.Maze.CurMazeInfo.StartGame, () => true);
    }
}
