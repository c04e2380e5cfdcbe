using GameUI;

namespace GameClient;

/// <summary>
/// Knows which fight runs and what the player may do beside it. Whatever starts a fight, changes the campaign's team or leads away from
/// a fight asks here, when its button is pressed and again before the request goes out.
/// </summary>
public static class FightGate
{
    /// <summary>The idle fight's heroes fight a stage's boss, alone or in a run of automatic fights.</summary>
    public static bool IsFightingBoss => Client.Campaign.IsChallenging || Client.Campaign.IsFightBoss || Client.Campaign.IsVipAutoFightBoss;

    /// <summary>Another fight has taken the idle fight's place. The world boss's lobby has a scene of its own, but is no fight.</summary>
    public static bool IsAway => Client.Game.Mode switch
    {
        GameMode.None or GameMode.Campaign => false,
        GameMode.WorldBoss => Client.Game.MapInfo is WorldBossInfo,
        _ => true,
    };

    /// <summary>Returns why the step is impossible now, or null.</summary>
    public static string? RefusalOf(FightStep step)
    {
        if (IsAway)
            return "请先离开战场";
        if (!IsFightingBoss)
            return null;
        return step switch
        {
            FightStep.ChallengeBoss => "等待当前大妖挑战结束再来吧！",
            FightStep.SpeedUp => "挑战大妖中不能快速战斗",
            FightStep.ChooseStage => "挑战大妖中不能选择关卡",
            FightStep.EnterStage => "等挑战大妖完成再前往此关卡吧",
            FightStep.ChangeTeam => "挑战大妖中不能更换阵容",
            FightStep.Trial => "等与大妖挑战结束再来试炼挑战吧",
            FightStep.Arena => "等大妖挑战结束再来练武台挑战吧",
            FightStep.Conquest => "等与大妖挑战结束再来登仙台挑战吧",
            FightStep.GoElsewhere => null,
            _ => "等挑战大妖结束再来挑战吧！",
        };
    }

    /// <summary>Returns whether the step is possible now. When it is not, the player reads why.</summary>
    public static bool Pass(FightStep step)
    {
        if (RefusalOf(step) is not { } refusal)
            return true;
        TextTip.Show(refusal);
        return false;
    }

    /// <summary>Ends whatever has taken the idle fight's place, and goes on when the idle fight runs again.</summary>
    public static void ReturnToIdle(Action onDone)
    {
        if (Client.Game.Mode == GameMode.Campaign)
            onDone();
        else
            Client.Campaign.EnterDefaultHook(success =>
            {
                if (success)
                    onDone();
            });
    }
}
