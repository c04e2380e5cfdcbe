using System.Collections;
using Game;

namespace GameUI;

/// <summary>
/// A switch for the faster fight. It applies the saved speed as soon as the fight's scene is there. While the player could stun a demon in time, the fight runs at its
/// usual speed all the same.
/// </summary>
public abstract class BoostSwitch : FightSwitch
{
    protected override bool IsAllowed => Client.Game.MapInfo is { CanBoostFight: true };
    protected override SystemFunc? Func => Client.Game.GetBoostFightFunc;
    protected override bool Saved { get => Client.Game.IsBoostFight; set => Client.Game.IsBoostFight = value; }

    protected override void Apply(bool state)
    {
        if (GameManager.ins)
            UIInterface.ToggleBoostGame(state && !GameManager.ins.AwaitsPlayer);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (IsAvailable)
            StartRoutine(ApplySaved());
    }

    /// <summary>While the fight is paused or ends in slow motion, that decides its speed.</summary>
    protected override void OnFrame()
    {
        if (IsOn && !LoadingBar.IsShowing && GameManager.ins is var fight && fight && Time.Scale == fight.TimeScale && fight.IsBoostingGame == fight.AwaitsPlayer)
            Apply(true);
    }

    /// <summary>While the loading bar shows, the manager may still be that of the scene before.</summary>
    IEnumerator ApplySaved()
    {
        while (!GameManager.ins || LoadingBar.IsShowing)
            yield return Wait.Frame;
        Apply(Saved);
    }
}
