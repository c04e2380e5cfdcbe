/*
 * A click runs the inherited Toggle, which checks map and lock, then saves the flipped state,
 * applies it and updates the marks.
 */
using Game;

namespace GameUI;

/// <summary>Lets the heroes and the artifact use their skills by themselves.</summary>
public class AutoButton : FightSwitch, IPointerClick
{
    /// <summary>
    /// False also while MapInfo is null; a click then only shows the refusal.
    /// </summary>
    protected override bool IsAllowed => Client.Game.MapInfo is { CanAutoFight: true };
    protected override SystemFunc? Func => Client.Game.GetAutoFightFunc;
    protected override string Refusal => "当前不可以自动战斗！";
    protected override bool Saved { get => Client.Game.IsAutoFight; set => Client.Game.IsAutoFight = value; }

    protected override void Apply(bool state) => UIInterface.ToggleAutoAttack(state);

    public void OnPointerClick(PointerEvent e) => Toggle();
}
