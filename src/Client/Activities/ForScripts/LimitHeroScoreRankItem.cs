namespace GameUI;

/// <summary>A line of a score ranking that comes as three texts: rank, name and score. The first three ranks get medals.</summary>
public sealed class LimitHeroScoreRankItem : BaseLoopListItem
{
    public Text txtName;
    public Text txtScore;
    public Text txtRank;
    public Image imgRankIcon;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        var data = (string[])obj!;
        var rank = int.Parse(data[0]);
        txtName.Value = PlayerText.Plain(data[1]);
        txtScore.Value = data[2];
        RankPicture.Show(rank, imgRankIcon, txtRank);
    }
}
