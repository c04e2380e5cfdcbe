namespace GameUI;

/// <summary>A channel page that lists its messages as <see cref="ChatItem"/> rows. <see cref="WorldChat"/> is the simplest example.</summary>
public abstract class ChatPage : ChatBase
{
    /// <summary>The list follows new messages while its end is at most this many pixels below the view.</summary>
    const float FollowDistance = 80;

    public ScrollView scrMsg;
    public RectPlace table;
    public ChatInputFiled ipfInput;

    /// <summary>The rows in use, in display order.</summary>
    protected readonly List<ChatItem> itemList = [];
    readonly List<ChatItem> disableList = [];
    bool scrollsToNewest;

    /// <summary>Shows the input and lets it send through this page.</summary>
    protected void TakeInput()
    {
        ipfInput.Object.Active = true;
        ipfInput.currentChat = this;
    }

    /// <summary>Makes the rows match the messages; rows whose message is still listed are not rebuilt.</summary>
    protected void ShowMessages(ICollection<ChatMsg> messages)
    {
        scrollsToNewest |= IsAtNewest || messages.LastOrDefault()?.Player is { IsMe: true };
        foreach (var row in itemList.FindAll(row => !messages.Contains(row.chatMsg!)))
            Recycle(row);
        foreach (var (index, msg) in messages.Index())
        {
            var row = itemList.Find(row => row.chatMsg == msg);
            if (!row)
                row = AddMsgItem(msg);
            row.Place.Index = index;
            row.RefreshData();
        }
        itemList.Sort((left, right) => left.Place.Index - right.Place.Index);
    }

    protected void ScrollToNewest() => scrollsToNewest = true;

    bool IsAtNewest => scrMsg.Position.Y * (table.Height - scrMsg.Object.Rect!.Height) <= FollowDistance;

    ChatItem AddMsgItem(ChatMsg msg)
    {
        var row = disableList.Count > 0 ? disableList[0] : UI.LoadMenuAsInstance(table, nameof(ListItemName.ChatItem)).Get<ChatItem>()!;
        disableList.Remove(row);
        itemList.Add(row);
        row.Object.Active = true;
        row.SetData(msg);
        msg.OnDelete = () =>
        {
            if (row && row.chatMsg == msg)
                Recycle(row);
        };
        return row;
    }

    void Recycle(ChatItem row)
    {
        if (!itemList.Remove(row))
            return;
        row.Object.Active = false;
        disableList.Add(row);
    }

    protected override void OnFrame()
    {
        // The view shrinks while the attachment panel slides; the newest message stays in sight.
        var isSliding = ipfInput.panelAttach && ipfInput.panelAttach.isPlaying;
        if (!scrollsToNewest && !isSliding)
            return;
        scrollsToNewest = isSliding;
        Layout.Update(table);
        scrMsg.Position = Vector2.Zero;
    }
}
