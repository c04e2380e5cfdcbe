namespace GameUI;

/// <summary>A row of any <see cref="IPlayerLeader"/>, for <see cref="CommonRankingDialog"/>.</summary>
public class CommonRankingItem : RankingRow<IPlayerLeader>
{
    public Text txtRankingText;

    public override void RefreshData()
    {
        SetItemData(data.Player, data.RankingIndex);
        txtRankingText.Value = data.RankingText;
    }
}
