namespace GameUI;

/// <summary>A row of the guild leaderboard.</summary>
public sealed class GuildRankingItem : BaseLoopListItem
{
    public Image sprIcon;
    public Text labName;
    public Text labLevel;
    public Text labExp;
    public Image imgRankIcon;
    public Text labRanking;

    GuildInfo data;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        data = (GuildInfo)obj!;
        SetItemData();
    }

    public override void RefreshData() => SetItemData();

    public void SetItemData()
    {
        GuildScreens.ShowIcon(sprIcon, data.IconID);
        labName.Value = PlayerText.Line(data.Name);
        labLevel.Value = $"等级：{Colored.DarkGreen(data.Level.Level)}";
        labExp.Value = $"建设值：{Colored.DarkGreen($"{data.Level.Exp:#,0}")}";
        RankPicture.Show(data.Ranking, imgRankIcon, labRanking);
    }

    public void ShowInfo() => GuildInfoTipDialog.Show(data);
}
