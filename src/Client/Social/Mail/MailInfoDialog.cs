/*
 * Shows one mail and lets the player take what is attached. SetData keeps the mail and draws it;
 * CanTake decides the button's text, the rewards panel and what MailButton does. ResumeUI draws
 * the same mail again, so one that has become read no longer offers its rewards.
 */
namespace GameUI;

/// <summary>One mail with its attachments.</summary>
public sealed class MailInfoDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_MailInfo, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Mail/MailInfoDialog"]);

    public Text txtTitle;
    public Text txtTime;
    public Text txtSender;
    public Text txtContent;
    public Text txtRewardBtn;
    public SceneObject goRewards;
    public LoopListContent listRewards;

    Mail mMailData;

    /// <summary>
    /// Also false while mMailData is null, as the pattern does not match null.
    /// </summary>
    bool CanTake => mMailData is { IsRead: false, HasAttachment: true };

    public static void Show(Mail? mail) => UI.Dialog.ShowUI<MailInfoDialog>(ThisInfo, dialog => dialog.SetData(mail));

    public void SetData(Mail? mail)
    {
        if (mail == null)
        {
            UI.Dialog.CloseUI();
            return;
        }
        mMailData = mail;
        txtTitle.Value = "邮件名：" + Colored.DarkGreen(mail.Title);
        txtTime.Value = "日期：" + Colored.DarkGreen($"{mail.SendTime:yyyy-MM-dd  HH:mm:ss}");
        txtSender.Value = "发件人：" + Colored.DarkGreen(mail.Sender);
        txtContent.Value = mail.Content ?? "";
        txtRewardBtn.Value = CanTake ? "领取" : "关闭";
        goRewards.Active = CanTake;
        // Items and equipment differ in type, so both go into one list of objects, items first.
        if (CanTake)
            listRewards.Refill((List<object>)[.. mail.Attachment, .. mail.EquipAttach]);
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        SetData(mMailData);
    }

    public void MailButton()
    {
        // The success flag can be ignored: a failed request yields no rewards and no equipment,
        // and ShowTaken then shows nothing.
        if (CanTake)
            MailRoom.Check([mMailData], namesBag: false, () => mMailData.GetAttachment((_, rewards, equips) => ShowTaken(rewards, equips)));
        else
            UI.Dialog.CloseUI();
    }

    internal static void ShowTaken(List<RewardItemInfo>? rewards, List<EquipInfo>? equips)
    {
        // Each pattern needs a list with at least one element, so null and empty count alike.
        if (rewards is [_, ..] || equips is [_, ..])
            GetItemDialog.Show("成功领取", rewards ?? [], equips ?? [], null, true);
    }
}
