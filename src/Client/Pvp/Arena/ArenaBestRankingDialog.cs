/*
 * Compares the player's best arena place before the last fight with the present one and shows the
 * gems earned. The old place and the gems come from ArenaInfo, which sets them around a fight.
 */
namespace GameUI;

/// <summary>Celebrates a new best place in the arena.</summary>
public sealed class ArenaBestRankingDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ArenaBestRanking, [UIItemName.DIALOG_BACKGROUND_NOCLICK, "UI/Dialog/Arena/ArenaBestRankingDialog"]);

    public Text labHistoryRanking;
    public Text labNowRanking;
    /// <summary>Its parent is the whole row.</summary>
    public Text labAddRanking;
    public Text labReward;

    public static void Show() => UI.Dialog.ShowUI<ArenaBestRankingDialog>(ThisInfo);

    public override void SetData()
    {
        var old = Client.Arena.ArenaInfo.OldHistroyRanking;
        var best = Client.Arena.HistroyRanking;
        labHistoryRanking.Value = old < 1 ? "无" : $"{old}";
        labNowRanking.Value = $"{best}";
        // A smaller number is a better place: from 120 to 95 is a gain of 25. Without an earlier
        // place the difference means nothing, so the row is hidden below.
        labAddRanking.Value = $"{old - best}";
        labAddRanking.Place.Parent!.Object.Active = old >= 1;
        labReward.Value = $"{Client.Arena.ArenaInfo.GemGet:#,0}";
    }
}
