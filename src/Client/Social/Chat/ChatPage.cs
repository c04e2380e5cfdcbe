using ZorvPlugin.Focus;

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

    /// <summary>
    /// Makes the rows match the messages. Rows whose message is still listed are not rebuilt, also when the history was loaded anew, so that
    /// the focus stays on them.
    /// </summary>
    protected void ShowMessages(ICollection<ChatMsg> messages)
    {
        scrollsToNewest |= IsAtNewest || messages.LastOrDefault()?.Player is { IsMe: true };
        var left = itemList.ToList();
        List<(ChatMsg Message, ChatItem? Row)> shown = [];
        foreach (var msg in messages)
        {
            var row = left.Find(row => row.chatMsg!.IsSame(msg));
            left.Remove(row!);
            shown.Add((msg, row));
        }
        left.ForEach(Recycle);
        foreach (var (index, (msg, known)) in shown.Index())
        {
            var row = known ? known : AddRow();
            Show(row, msg);
            row.Place.Index = index;
        }
        itemList.Sort((left, right) => left.Place.Index - right.Place.Index);
    }

    protected void ScrollToNewest() => scrollsToNewest = true;

    /// <summary>How many pixels of messages the view doesn't show.</summary>
    float Hidden => table.Height - scrMsg.Object.Rect!.Height;

    bool IsAtNewest => scrMsg.Position.Y * Hidden <= FollowDistance;

    /// <summary>The end of the list, but never past the message that the remote control is on.</summary>
    Vector2 NewestPlace
    {
        get
        {
            if (Hidden <= 0 || FocusManager.Ins.CurrentFocusItem is not ChatMessageStop { Place: RectPlace row } || !row.IsBelow(table))
                return Vector2.Zero;
            var top = table.ToLocal(row.ToWorld(new(0, row.Area.Top))).Y - table.Area.Y;
            return new(0, Math.Max(0, top - scrMsg.Object.Rect!.Height) / Hidden);
        }
    }

    ChatItem AddRow()
    {
        var row = disableList.Count > 0 ? disableList[0] : UI.LoadMenuAsInstance(table, nameof(ListItemName.ChatItem)).Get<ChatItem>()!;
        disableList.Remove(row);
        itemList.Add(row);
        row.Object.Active = true;
        return row;
    }

    void Show(ChatItem row, ChatMsg msg)
    {
        row.SetData(msg);
        msg.OnDelete = () =>
        {
            if (row && row.chatMsg == msg)
                Recycle(row);
        };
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
        scrMsg.Position = NewestPlace;
    }
}
