using System.Collections;
using Game;

namespace GameUI;

/// <summary>A switch for the faster fight. It applies the saved speed as soon as the fight's scene is there, and only as long as its page is open.</summary>
public abstract class BoostSwitch : FightSwitch
{
    protected override bool IsAllowed => Client.Game.MapInfo is { CanBoostFight: true };
    protected override SystemFunc? Func => Client.Game.GetBoostFightFunc;
    protected override bool Saved { get => Client.Game.IsBoostFight; set => Client.Game.IsBoostFight = value; }

    protected override void Apply(bool state)
    {
        if (GameManager.ins)
            UIInterface.ToggleBoostGame(state);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        if (IsAvailable)
            StartRoutine(ApplySaved());
    }

    protected override void OnDisabled() => Apply(false);

    /// <summary>While the loading bar shows, the manager may still be that of the scene before.</summary>
    IEnumerator ApplySaved()
    {
        while (!GameManager.ins || LoadingBar.IsShowing)
            yield return Wait.Frame;
        Apply(Saved);
    }
}
