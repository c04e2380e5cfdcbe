namespace GameUI;

/// <summary>The emblem, name and level of the player's guild, and the player's duty in it.</summary>
public sealed class GuildBanner : GuildView
{
    public Image sprIcon;
    public Text? txtName;
    public Text? txtStanding;

    protected override void Show(GuildInfo guild)
    {
        GuildScreens.ShowIcon(sprIcon, guild.IconID);
        if (txtName)
            txtName.Value = PlayerText.Line(guild.Name);
        if (txtStanding)
            txtStanding.Value = $"{guild.Level}级{GuildCallBackMsg.Word} · 我是{GuildCallBackMsg.GetGuildDutyName(guild.MyDuty)}";
    }
}
