namespace GameUI;

/// <summary>A line of the score ranking.</summary>
public sealed class LimitHeroRankItem : ListCell<IPlayerLeader?>
{
    public Text txtRank;
    public Text txtName;
    public Text txtScore;

    /// <summary>The stripe behind every other line.</summary>
    public Image imgBG;

    public override void RefreshData()
    {
        if (info is null)
            return;
        txtRank.Value = $"第{info.RankingIndex}名";
        txtName.Value = PlayerText.Plain(info.Player.Nickname);
        txtScore.Value = info.RankingText;
        imgBG.Object.Active = info.RankingIndex % 2 == 1;
    }
}
