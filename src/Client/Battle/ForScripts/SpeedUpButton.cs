using Game;

namespace GameUI;

/// <summary>Speeds the fight up; its template binds a button to <see cref="OnClick"/>.</summary>
public class SpeedUpButton : BoostSwitch
{
    protected override string Refusal => "当前不可以加速战斗！";

    public void OnClick() => Toggle();

    public override void SetState(bool state)
    {
        if (GameManager.ins)
            base.SetState(state);
    }
}
