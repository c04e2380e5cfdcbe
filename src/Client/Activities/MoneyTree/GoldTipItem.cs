/*
 * Shows one shake's gold, with thousands separators, as a floating label.
 */
namespace GameUI;

public sealed class GoldTipItem : FloatingTipItem
{
    public Text labGold;

    public override void ShowGold(int count)
    {
        labGold.Value = $"获得金钱：{count:#,0}";
        Play();
    }
}
