/*
 * Draws one mail as a row and opens it. Open turns an expired mail away and makes the board update
 * its list; otherwise it gets the content first and shows MailInfoDialog once that has succeeded.
 */
namespace GameUI;

/// <summary>A row of the mail board.</summary>
public sealed class MailListItem : ListCell<Mail?>
{
    public Image imgIcon;
    public Image imgReadTag;
    public Text txtTitle;
    public Text txtSender;
    public Text txtTime;
    public Text txtReadTag;
    public Color colNotRead;
    public Color colHasRead;

    public override void RefreshData()
    {
        Object.Name = $"{itemIndex}";
        if (info == null)
            return;
        // A mail without its own icon gets one by state: read is tested before attachments, so a
        // read mail that came with a gift shows mail-open.
        imgIcon.Sprite = info.Icon != Client.Icon.NullIcon
            ? AtlasManager.GetSprite(info.Icon)
            : Sprite.Find(info.IsRead ? "mail-open" : info.HasAttachment ? "symbol-gift" : "symbol-mail");
        txtTitle.Value = info.Title;
        txtSender.Value = "发件人：" + info.Sender;
        txtTime.Value = $"日期：{info.SendTime:yyyy-MM-dd}";
        txtReadTag.Value = info.IsRead ? "已读" : "未读";
        txtReadTag.Color = imgReadTag.Color = info.IsRead ? colHasRead : colNotRead;
    }

    public void Open()
    {
        if (info is not { } mail)
        {
            Log.Error("*****Mail为空*****");
            return;
        }
        if (mail.IsOver)
        {
            TextTip.Show("邮件已过期");
            Object.GetAbove<MailBoard>()!.UpdateMailList();
            return;
        }
        // The local keeps the mail that was opened, even if the row is given another before the
        // answer.
        mail.GetContent(success =>
        {
            if (success)
                MailInfoDialog.Show(mail);
        });
    }
}
