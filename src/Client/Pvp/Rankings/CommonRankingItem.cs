namespace GameUI;

/// <summary>A row of any <see cref="IPlayerLeader"/>, for <see cref="CommonRankingDialog"/>.</summary>
public class CommonRankingItem : BaseRankingItem
{
    public Text txtRankingText;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        var row = (IPlayerLeader)obj!;
        SetItemData(row.Player, row.RankingIndex);
        txtRankingText.Value = row.RankingText;
    }
}
