namespace GameUI;

/// <summary>The members on the management menu. The list follows every change of duties and members.</summary>
public sealed class GuildMemberManagePage : GuildView
{
    public LoopListContent scrollContent;
    public Text labAmount;

    protected override void Show(GuildInfo guild) => UpdateGuildList();

    public void UpdateGuildList()
    {
        var guild = Client.Me.Guild!;
        labAmount.Value = $"帮会成员：{guild.CurrentMembers}/{guild.MembersLimit}";
        SetItemListInfo(guild.GetMemberList());
    }

    public void SetItemListInfo(List<GuildPlayer> list) => scrollContent.Refill(list);
}
