/*
 * Shows a guild's emblem, name, ID, rank, member count, notice and level. Rows of the join list
 * and the leaderboard open it through Show, which hands the guild to SetData in the dialog's
 * callback.
 */
namespace GameUI;

/// <summary>What everybody may know of a guild.</summary>
public sealed class GuildInfoTipDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GuildInfo, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Guild/GuildInfoTipDialog"]);

    public Image spricon;
    public Text labName;
    public Text labID;
    public Text labRanking;
    public Text labCount;
    public Text labTip;
    public Text txtLevel;

    public static void Show(GuildInfo? info) => UI.Dialog.ShowUI<GuildInfoTipDialog>(ThisInfo, dialog => dialog.SetData(info));

    public void SetData(GuildInfo? info)
    {
        // A null guild is logged and no field is filled.
        if (info == null)
        {
            Log.Error("GuildInfo is null.");
            return;
        }
        GuildScreens.ShowIcon(spricon, info.IconID);
        // Players type the name and the notice, so both go through PlayerText before they are
        // shown.
        labName.Value = PlayerText.Line(info.Name);
        labID.Value = $"帮会ID：{info.ID}";
        labRanking.Value = $"{info.Ranking}";
        labCount.Value = $"{info.CurrentMembers}/{info.MembersLimit}";
        labTip.Value = PlayerText.Plain(info.Notice);
        txtLevel.Value = $"{info.Level}";
    }
}
