using GameUI;

namespace GameClient;

// Runs of automatic boss fights, and the cool-down of the stage's boss.
public partial class ModCampaign
{
    const int SecondsBeforeAutoFight = 8;
    const float CooldownStep = .1f;

    /// <summary>The fights left in the current run; 0 when there is no run.</summary>
    public int VipAutoFightBosssLeftTimes;

    /// <summary>What the run has won, one line for each item.</summary>
    public readonly List<RewardItemInfo> AutoFightBossRewards = [];
    public readonly List<EquipInfo> AutoFightBossEquips = [];
    public int AutoFightBossGolds;
    public int AutoFightBossExps;

    DelayedCall? cooldown;

    /// <summary>A boss fight is over without a win or a defeat, because the server has refused its start or its result.</summary>
    public event Action? BossFightCancelled;

    /// <summary>True from a challenge until its result is known, or until another scene has ended the fight.</summary>
    public bool IsChallenging { get; internal set; }

    /// <summary>The seconds until the boss can be challenged; it may end a little below 0.</summary>
    public float MazeCountTime { get; set; }

    /// <summary>The player is asked before a run begins.</summary>
    public bool IsRemindAutoFight { get; set; }
    public bool IsEnterMaze { get; set; }

    public bool IsVipAutoFightBoss => VipAutoFightBosssLeftTimes >= 1;
    public int VipAutoFightBossTotalTimes => Client.Me.VIPLevel.Data.AutoFightLevel;

    public void HandleVipAutoFight(EventEnum type, object[] args)
    {
        if (!IsVipAutoFightBoss)
        {
            // The player may have stopped the run while its last victory was being reported.
            if (type == EventEnum.Game_Campaign_Win)
                ResetAutoFightBossInfo(false);
            return;
        }
        if (type == EventEnum.Game_Campaign_Start)
            Client.Timer.AddWait(Client.System.NowTimeStamp + SecondsBeforeAutoFight, AutoFightBoss);
        else if (type == EventEnum.Game_Campaign_Win)
            CountAutoWin(isFirst: args is [_, 0, ..]);
        else
            StopAutoFightBoss(true);
    }

    /// <summary>
    /// A talk that belongs before this boss is told only to a player who looks after the heroes. Elsewhere the run goes on without it, and
    /// the story tells it in its turn. The run also waits for a talk that the player is hearing, after claiming a story task in between.
    /// </summary>
    void AutoFightBoss()
    {
        if (!IsVipAutoFightBoss || GetNowHookCampaign() is not { WaveInfo.IsFightBoss: false } stage)
            return;
        if (UI.Help.CurrentHelp == UIType.Help_MainStory)
            UI.EventMgr.Greetings.Add(Greeting.NextFight, AutoFightBoss);
        else if (!Greetings.IsBeforeHeroes || Client.MainTask.TalksBefore(stage) is not { Count: > 0 } talks)
            stage.FightBoss(null);
        else if (UI.Dialog.CurrentMenu == UIType.Menu_AdventurePlay && UI.Dialog.CurrentDialog == UIType.None && Greetings.IsFree)
            new EarlyTalk(talks, AutoFightBoss).OnNextTalk();
        else
            UI.EventMgr.Greetings.Add(Greeting.NextFight, AutoFightBoss);
    }

    /// <param name="isFirst">Only the first victory over a boss earns gold and experience.</param>
    void CountAutoWin(bool isFirst)
    {
        var stage = GetNowHookCampaign()!;
        if (isFirst)
        {
            AutoFightBossGolds += stage.Data.FirstGold;
            AutoFightBossExps += stage.Data.FirstPlayerExp;
        }
        VipAutoFightBosssLeftTimes = stage.NextCampaign == null ? 0 : VipAutoFightBosssLeftTimes - 1;
        if (IsVipAutoFightBoss)
        {
            stage.NextCampaign!.StartGame(started =>
            {
                if (!started)
                    CancelBossFight();
            });
            return;
        }
        UI.Interface.ShowAutoFightVictory();
        ResetAutoFightBossInfo(false);
    }

    /// <summary>Ends the boss fight, and the run that it belongs to.</summary>
    public void CancelBossFight()
    {
        VipAutoFightBosssLeftTimes = 0;
        IsChallenging = false;
        StopAutoFightBoss(false);
        BossFightCancelled?.Invoke();
    }

    /// <summary>A run ends with the fight that it goes on in. What a lost run has won stays for the defeat board.</summary>
    internal void LeaveBossFight()
    {
        if (IsVipAutoFightBoss)
            ResetAutoFightBossInfo(false);
        VipAutoFightBosssLeftTimes = 0;
        IsChallenging = false;
    }

    public void StopAutoFightBoss(bool isFailed)
    {
        Time.Scale = 1;
        ResetAutoFightBossInfo(isFailed);
        IsRemindAutoFight = true;
    }

    /// <param name="isFailed">Keeps the items for the defeat board, which shows and then removes them.</param>
    public void ResetAutoFightBossInfo(bool isFailed)
    {
        AutoFightBossExps = AutoFightBossGolds = 0;
        if (isFailed)
            return;
        AutoFightBossRewards.Clear();
        AutoFightBossEquips.Clear();
    }

    /// <summary>Adds the rewards of one victory to those of the run.</summary>
    public void GetAutoFightBossRewards(List<RewardItemInfo>? rewards)
    {
        foreach (var line in rewards ?? [])
            MergeAtEnd(AutoFightBossRewards, line);
    }

    /// <summary>Restarts the cool-down, unless the idle stage's boss is beaten.</summary>
    public void ResetMazeTime()
    {
        if (GetNowHookCampaign() is not { IsKillBoss: false } stage)
            return;
        cooldown?.Cancel();
        MazeCountTime = stage.Data.FightBossCdTime;
        cooldown = CallLater(MazeStartCDTime, 0, CooldownStep);
    }

    public void MazeStartCDTime()
    {
        MazeCountTime -= CooldownStep;
        if (MazeCountTime <= 0)
            cooldown?.Cancel();
    }

    void StopCooldown()
    {
        cooldown?.Cancel();
        MazeCountTime = 0;
    }
}
