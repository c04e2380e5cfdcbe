/*
 * Fills a log row with the gems, gold and critical rate of a shake. A rate of 0 hides the critical
 * label.
 */
namespace GameUI;

/// <summary>One shake as a row of a log.</summary>
public sealed class MoneyTreeItem : Component
{
    public Text labGemCount;
    public Text labGoldCount;
    public Text labCritCount;
    public TwoColors gradient;

    public void SetInfo(int gem, int gold, int crit)
    {
        labGemCount.Value = $"{gem:#,0}";
        labGoldCount.Value = $"{gold:#,0}";
        labCritCount.Object.Active = crit != 0;
        labCritCount.Value = $"暴击x{crit}";
        // The first match from the top wins, so 4 and 5 share the second colour and 8 or more get
        // the last.
        gradient.Bottom = crit switch
        {
            <= 3 => new Color(0, 1, 0),
            <= 5 => new Color(0, 1, 1),
            <= 7 => new Color(1, 0, 1),
            _ => new Color(1, 0, 0),
        };
    }
}
