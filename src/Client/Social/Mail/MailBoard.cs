/*
 * Shows the mails of Client.Mailbox and takes all their attachments at once. Show fetches the list
 * before the board opens, and a new-mail event fetches it again. UpdateMailList stores the
 * mailbox's list in itemInfoList, on which the rows, the empty tip and the take-all button depend;
 * ResumeUI brings rows and button up to date.
 */
namespace GameUI;

/// <summary>The list of mails, with a button that takes all their attachments.</summary>
public sealed class MailBoard : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_Mail,
        ["UI/Dialog/Common/MenuBackgroundNoClick", UIItemName.DIALOG_MAIN_TOP, UIItemName.DIALOG_MAIN_BOTTOM, "UI/Dialog/Mail/MailBoard"])
        { SortIndex = 0 };

    public LoopListContent listMail;
    public Text txtTitle;
    public SceneObject goNoMailTip;
    public Button btnAllRead;
    public Image imgAllRead;

    List<Mail> itemInfoList = [];

    /// <summary>Opens the board once the list has been fetched.</summary>
    public static void Show() => Client.Mailbox.FetchMailList(success =>
    {
        if (success)
            UI.Dialog.ShowUI<MailBoard>(ThisInfo);
    });

    public static void Show(bool withSound)
    {
        if (withSound)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Normal_Button);
        Show();
    }

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnNewMail, EventEnum.System_NewMail);

    void OnNewMail(EventEnum type, object[] args) => Client.Mailbox.FetchMailList(success =>
    {
        // The board may have been closed while the list was fetched.
        if (success && this)
            UpdateMailList();
    });

    public override void SetData()
    {
        txtTitle.Value = Client.Mailbox.GetFunc().DisplayName;
        UpdateMailList();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        // The list is taken anew if a mail has expired meanwhile; otherwise redrawing the rows is
        // enough to show a mail as read.
        if (itemInfoList.Exists(mail => mail.IsOver))
            UpdateMailList();
        listMail.RefreshItemData();
        ShowTakeAll();
    }

    public void UpdateMailList()
    {
        itemInfoList = Client.Mailbox.GetMailList();
        listMail.Refill(itemInfoList);
        goNoMailTip.Active = itemInfoList.Count == 0;
        ShowTakeAll();
    }

    void ShowTakeAll()
    {
        // Any unread mail keeps the button usable, with or without attachments.
        btnAllRead.Usable = itemInfoList.Exists(mail => !mail.IsRead);
        PlaxoGrey.SetGreyMaterailAll(imgAllRead, !btnAllRead.Usable);
    }

    /// <summary>
    /// MailRoom.Check gets the unread mails, and the actual request as a callback. The board is
    /// updated before the dialog with the gains opens.
    /// </summary>
    public void GetAllMaillAttach() => MailRoom.Check(itemInfoList.FindAll(mail => !mail.IsRead), namesBag: true, () =>
        Client.Mailbox.GetAllAttachment((success, gained, _, equips) =>
        {
            if (!success || !this)
                return;
            UpdateMailList();
            MailInfoDialog.ShowTaken(gained, equips);
        }));
}
