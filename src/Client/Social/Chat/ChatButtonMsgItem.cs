namespace GameUI;

/// <summary>A message as one line of the chat strip, the chat button or the system page.</summary>
public sealed class ChatButtonMsgItem : ITimed
{
    public readonly ChatLineKind type;
    public readonly string speakerName = "";

    /// <summary>Ready for a label that reads markup.</summary>
    public readonly string msg;
    public readonly ChatHrefType herType = ChatHrefType.None;

    readonly ChatMsg? message;
    readonly long shownAt;

    public long Time => message?.Time ?? shownAt;

    public ChatButtonMsgItem(ChatMsg message, ChatLineKind kind)
    {
        type = kind;
        speakerName = PlayerText.Line(message.Player?.GetNickName() ?? "");
        msg = PlayerText.Line(message.Msg);
        this.message = message;
        herType = message.Link?.Type ?? ChatHrefType.None;
    }

    public ChatButtonMsgItem(BroadCastMsg broadcast)
    {
        type = ChatLineKind.SystemBroadcast;
        msg = broadcast.Msg;
        shownAt = broadcast.IsTimed ? broadcast.LastTime : broadcast.Time;
    }

    /// <summary>The text, or the name of what is attached.</summary>
    public string Summary => NameOf(herType) ?? msg;

    /// <summary>Returns what stands for an attachment, or null for a link that shows the message's text.</summary>
    public static string? NameOf(ChatHrefType attachment) => attachment switch
    {
        ChatHrefType.EquipInfo => "[装备]",
        ChatHrefType.Emoji => "[表情]",
        ChatHrefType.HeroInfo => "[英雄]",
        _ => null,
    };

    /// <summary>The oldest line makes room first, whatever the time of this one.</summary>
    public void InsertInto(LinkedList<ChatButtonMsgItem> list, int limit)
    {
        if (list.Count >= limit)
            list.RemoveFirst();
        list.InsertByTime(this);
    }
}
