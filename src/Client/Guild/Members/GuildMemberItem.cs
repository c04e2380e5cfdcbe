namespace GameUI;

/// <summary>A row of the member board; it opens the player's card.</summary>
public sealed class GuildMemberItem : GuildMemberRow
{
    public Text labDevote;

    public override void SetItemData()
    {
        base.SetItemData();
        labDevote.Value = $"今日帮贡 {info.TodayDevote:#,0} · 累计 {info.TotalDevote:#,0}";
    }

    public void Open() => ChatPlayerInfoDialog.Show(info);
}
