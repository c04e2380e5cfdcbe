/*
 * Fills the input with the guild's present invitation and sends the edited text only if it is not
 * sensitive, not empty and different from the present one.
 */
namespace GameUI;

/// <summary>Edits the text with which officers invite players in the world channel.</summary>
public sealed class ChangeGuildInvitionDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GuildInvitionNotice, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Guild/ChangeGuildInvitionDialog"]);

    public TextInput InputField;

    public static void Show() => UI.Dialog.ShowUI<ChangeGuildInvitionDialog>(ThisInfo);

    /// <summary>
    /// The player must be in a guild when the dialog opens, as the text comes from that guild.
    /// </summary>
    public override void SetData() => InputField.Value = Client.Me.Guild!.Invition;

    public void BtnChangeInvition()
    {
        var guild = Client.Me.Guild!;
        var invition = GuildScreens.Clean(InputField);
        if (GuildScreens.IsSensitive(invition, "邀请"))
            return;
        // Both refusals only show a tip, so the dialog stays open with the text for another try.
        if (invition == "")
            TextTip.Show("请输入邀请");
        else if (invition == guild.Invition)
            TextTip.Show("邀请未更改!");
        else
            guild.ChangeInvition(invition, _ => UI.Dialog.CloseDialog(ThisInfo.Type));
    }
}
