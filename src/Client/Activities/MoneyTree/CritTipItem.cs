/*
 * Shows a shake's critical rate, passed as count, as a floating label.
 */
namespace GameUI;

public sealed class CritTipItem : FloatingTipItem
{
    public Text labCrit;

    public override void ShowGold(int count)
    {
        labCrit.Value = $"暴击x{count}";
        Play();
    }
}
