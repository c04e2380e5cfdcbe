namespace GameUI;

/// <summary>A row of the mail board.</summary>
public sealed class MailListItem : BaseLoopListItem
{
    public Image imgIcon;
    public Image imgReadTag;
    public Text txtTitle;
    public Text txtSender;
    public Text txtTime;
    public Text txtReadTag;
    public Color colNotRead;
    public Color colHasRead;

    Mail? data;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        Object.Name = $"{index}";
        data = obj as Mail;
        RefreshData();
    }

    public override void RefreshData()
    {
        if (data == null)
            return;
        imgIcon.Sprite = data.Icon != Client.Icon.NullIcon
            ? AtlasManager.GetSprite(data.Icon)
            : Sprite.Find(data.IsRead ? "mail-open" : data.HasAttachment ? "symbol-gift" : "symbol-mail");
        txtTitle.Value = data.Title;
        txtSender.Value = "发件人：" + data.Sender;
        txtTime.Value = $"日期：{data.SendTime:yyyy-MM-dd}";
        txtReadTag.Value = data.IsRead ? "已读" : "未读";
        txtReadTag.Color = imgReadTag.Color = data.IsRead ? colHasRead : colNotRead;
    }

    public void Open()
    {
        if (data is not { } mail)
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
        mail.GetContent(success =>
        {
            if (success)
                MailInfoDialog.Show(mail);
        });
    }
}
