namespace GameUI;

/// <summary>A row of the guild leaderboard.</summary>
public sealed class GuildRankingItem : BaseLoopListItem
{
    const int Medals = 3;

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
        labExp.Value = $"建设值：{Colored.DarkGreen(data.Level.Exp)}";
        var hasMedal = data.Ranking <= Medals;
        imgRankIcon.Object.Active = hasMedal;
        labRanking.Object.Active = !hasMedal;
        if (hasMedal)
            imgRankIcon.Sprite = AtlasManager.GetSprite("UI_Atlas_Menu", $"Text_Rank_{data.Ranking}");
        else
            labRanking.Value = $"{data.Ranking}";
    }

    public void ShowInfo() => GuildInfoTipDialog.Show(data);
}
