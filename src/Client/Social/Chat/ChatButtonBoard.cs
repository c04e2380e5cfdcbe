/*
 * Turns channel events into lines of a ChatFeed and mirrors them into rows, so that items[i] shows
 * line i. OnCreated starts listening, and OnStarted then loads the history. Both paths end in
 * RefreshScrollContent, which also schedules the scroll to the newest line.
 */
namespace GameUI;

/// <summary>The chat strip: the latest lines of several channels. It goes on collecting them while it is hidden.</summary>
public sealed class ChatButtonBoard : Component
{
    public const int MsgCountLimit = 20;

    public static ChatButtonBoard? instance { get; private set; }

    public RectPlace msgContentParent;
    public ScrollView scrollView;
    public ChatInType InType;
    public bool lockedAutoScroll;

    /// <summary>Seconds from the last line to the scroll, so that a burst of lines scrolls once.</summary>
    public float laterTime = .5f;

    readonly ChatFeed feed = new(MsgCountLimit);
    readonly List<ChatButtonItem> items = [];

    protected override void OnCreated()
    {
        // A world boss strip stays out of the shared instance, so it can't displace another
        // screen's strip.
        if (InType != ChatInType.WorldBoss)
            instance = this;
        Client.EventMgr.Listen(this, ShowNewMsg, ChatFeed.ChannelsOf(InType));
    }

    protected override void OnStarted()
    {
        InitHistoryChat();
        LaterMoveSilder();
    }

    protected override void OnEnabled() => LaterMoveSilder();

    protected override void OnDestroyed()
    {
        // Another strip may have taken the place since; its reference has to survive.
        if (instance == this)
            instance = null;
    }

    public void Show() => Object.Active = true;
    public void Close() => Object.Active = false;

    public void BtnShowChatBoard() => ChatBoard.Show(0);
    public void BtnShowChatingSettingDialog() => ChatSettingDialog.Show();

    public void InitHistoryChat()
    {
        feed.MsgList.Clear();
        foreach (var channel in ChatFeed.ChannelsOf(InType))
            feed.AddHistory(channel);
        RefreshScrollContent();
    }

    /// <param name="args">Empty when the channel's history was reloaded.</param>
    public void ShowNewMsg(EventEnum e, object[] args)
    {
        if (args is [var message, ..])
            feed.Add(e, message);
        else
            feed.AddHistory(e);
        RefreshScrollContent();
    }

    public void RefreshScrollContent()
    {
        // Rows are reused and never removed. The feed's limit keeps them at 20 or fewer, and the
        // last loop hides the surplus.
        while (items.Count < feed.MsgList.Count)
            items.Add(UI.LoadMenuAsInstance(msgContentParent, nameof(ListItemName.ChatButtonItem)).Get<ChatButtonItem>()!);
        foreach (var (index, line) in feed.MsgList.Index())
            items[index].InitData(line, ChatButtonItem.LineColor, isStrip: true);
        foreach (var (index, item) in items.Index())
            item.Object.Active = index < feed.MsgList.Count;
        // Restarts the wait: with laterTime .5, refreshes at 0, .3 and .6 seconds scroll once, at
        // 1.1.
        Object.CancelCalls(this);
        Object.CallLater(this, nameof(LaterMoveSilder), laterTime);
    }

    /// <summary>Scrolls to the newest line.</summary>
    public void LaterMoveSilder()
    {
        if (lockedAutoScroll)
            return;
        // Lays out the new rows first, so that the position applies to the list's current height.
        // Zero is its newest end.
        Layout.Update(msgContentParent);
        scrollView.Position = Vector2.Zero;
    }
}
