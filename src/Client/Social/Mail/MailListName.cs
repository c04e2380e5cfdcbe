/*
 * Shows or hides the mail button on the main screen, together with its count. The mailbox's notify
 * mark drives it through OnChange, and a new-mail event applies the mark's present state again;
 * both end in IsShowIcon.
 */
namespace GameUI;

/// <summary>The mailbox's entry on the main screen. It shows the number of new mails, and only while there are any.</summary>
public sealed class MailListName : FunctionName
{
    public static MailListName? instance { get; private set; }

    public Button MailButton;
    public Text txtNewMailCount;

    public override SystemFunc GetSystemFunc() => Client.Mailbox.GetFunc();
    public override NotifyMark GetNotifyMark() => Client.Mailbox.NotifyMark;

    public void Show() => MailBoard.Show();
    public void Close() => IsShowIcon(false);

    protected override void OnCreated()
    {
        base.OnCreated();
        instance = this;
        GetNotifyMark().OnChange += IsShowIcon;
        Client.EventMgr.Listen(this, OnNewMail, EventEnum.System_NewMail);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowCount();
    }

    protected override void OnDestroyed()
    {
        // A newer entry may have taken over instance, which the older one must not clear.
        if (instance == this)
            instance = null;
        // The mark belongs to the mailbox and would otherwise keep calling this destroyed entry.
        GetNotifyMark().OnChange -= IsShowIcon;
    }

    void OnNewMail(EventEnum type, object[] args) => IsShowIcon(GetNotifyMark());

    public void IsShowIcon(bool shown)
    {
        // Either of the two story guides hides the button even when the mark is lit.
        MailButton.Usable = canThis!.TakesHits = shown && UI.Help.CurrentHelp is not (UIType.Help_MainStory or UIType.Help_StoryGuide);
        canThis.Alpha = MailButton.Usable ? 1 : 0;
        ShowCount();
    }

    /// <summary>
    /// A count of 99 shows as 99, and 100 or more as 99+.
    /// </summary>
    void ShowCount() => txtNewMailCount.Value = Client.Mailbox.NewMailCount is < 100 and var count ? $"{count}" : "99+";
}
