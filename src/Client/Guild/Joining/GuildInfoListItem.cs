/*
 * Fills a row of the join list from its guild and opens the guild's details on request; asking to
 * join is left to the row's GuildJoinButton.
 */
namespace GameUI;

/// <summary>A guild that the player can ask to join.</summary>
public sealed class GuildInfoListItem : ListCell<GuildInfo>
{
    public Image sprIcon;
    public Text labName;
    public Text labAmount;
    public Text labLevel;
    public Text txtGuildLevel;
    public GuildJoinButton joinButton;

    public override void RefreshData()
    {
        GuildScreens.ShowIcon(sprIcon, info.IconID);
        labName.Value = PlayerText.Line(info.Name);
        labAmount.Value = $"人数：{info.CurrentMembers}/{info.MembersLimit}";
        labLevel.Value = $"要求侠士等级：{info.RequireLevel}级";
        txtGuildLevel.Value = $"Lv.{info.Level}";
        // The button must get the guild before UpdateInfo, which takes label and shade from it.
        joinButton.info = info;
        joinButton.UpdateInfo();
    }

    public void ShowInfo() => GuildInfoTipDialog.Show(info);
}
