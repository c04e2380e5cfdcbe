/*
 * Fills one leaderboard row from its guild and opens the guild's details through ShowInfo.
 */
namespace GameUI;

/// <summary>A row of the guild leaderboard.</summary>
public sealed class GuildRankingItem : ListCell<GuildInfo>
{
    public Image sprIcon;
    public Text labName;
    public Text labLevel;
    public Text labExp;
    public Image imgRankIcon;
    public Text labRanking;

    public override void RefreshData() => SetItemData();

    public void SetItemData()
    {
        GuildScreens.ShowIcon(sprIcon, info.IconID);
        labName.Value = PlayerText.Line(info.Name);
        labLevel.Value = $"等级：{Colored.DarkGreen(info.Level.Level)}";
        // Thousands are grouped, and the final 0 in the format keeps a zero visible.
        labExp.Value = $"建设值：{Colored.DarkGreen($"{info.Level.Exp:#,0}")}";
        // RankPicture gets both the picture and the label, since either may have to present the
        // rank.
        RankPicture.Show(info.Ranking, imgRankIcon, labRanking);
    }

    public void ShowInfo() => GuildInfoTipDialog.Show(info);
}
