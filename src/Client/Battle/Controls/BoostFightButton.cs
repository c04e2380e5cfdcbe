namespace GameUI;

/// <summary>Doubles the speed of the fight.</summary>
public class BoostFightButton : BoostSwitch, IPointerClick
{
    protected override string Refusal => "当前不可以双倍加速！";

    public void OnPointerClick(PointerEvent e) => Toggle();
}
