/*
 * Shows the player's own invite code and sends in one typed from another player. Both go through
 * ModInvite, which answers GetState from its held code after the first reply.
 */
namespace GameUI;

public sealed class InviteCodeDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_InviteCode, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Player/InviteCodeDialog"]);

    /// <summary>A field, so that the code can be copied.</summary>
    public TextInput myCode;
    public TextInput inputCode;

    public static void Show() => UI.Dialog.ShowUI<InviteCodeDialog>(ThisInfo);

    public override void SetData() => Client.Invite.GetState(_ =>
    {
        // The answer may come after the dialog is gone, so the field is tested first.
        if (myCode)
            myCode.Value = Client.Invite.MyInviteCode ?? "";
    });

    public void SendCode()
    {
        if (inputCode.Value == "")
        {
            TextTip.Show("请输入邀请码");
            return;
        }
        Client.Invite.UseInviteCode(inputCode.Value, success =>
        {
            if (success)
                TextTip.Show("成功兑换邀请码");
        });
    }
}
