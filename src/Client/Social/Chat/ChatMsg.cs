namespace GameClient;

/// <summary>A message of any chat channel. It is either a text or an attachment, whose text is only a placeholder.</summary>
public class ChatMsg : ITimed
{
    /// <summary>The sender; null on messages that are made for sending.</summary>
    public PlayerInfo? Player;
    public long Time { get; set; }
    public ChatMsgType Type;

    /// <summary>Runs when the channel drops the message.</summary>
    public Action? OnDelete;
    public JObject? AttachInfo;
    public string Msg = "";
    public readonly List<ChatHrefInfo> Links = [];

    public ChatMsg() { }

    /// <summary>Reads a message of a channel's history.</summary>
    public ChatMsg(PlayerInfo player, JObject json)
    {
        Player = player;
        Msg = json["Msg"].OptString();
        Time = Math.Min(json["Time"].AsLong(), Client.System.NowTimeStamp); // The clock may have been ahead when it was sent.
        ReadAttachment(json["AttachInfo"].GetObject());
    }

    /// <param name="push">[sender, or null for the signed-in player; text; time; attachment]</param>
    public ChatMsg(JArray push)
    {
        Player = push[0] is JObject sender ? PlayerInfo.From(sender) : Client.Me;
        Msg = push[1].OptString();
        Time = push.ElementAtOrDefault(2)?.GetLong() ?? Client.System.NowTimeStamp;
        ReadAttachment(push.ElementAtOrDefault(3) as JObject);
    }

    public ChatMsg(TrumpetMsg trumpet)
    {
        Player = trumpet.Player;
        Msg = trumpet.Msg;
        // A gold one plays as soon as the banner is free, often long before its time.
        Time = Math.Min(trumpet.StartPlayTimeStamp, Client.System.NowTimeStamp);
        Links.Add(new() { Msg = this, Type = ChatHrefType.Trumpet, oInfo = trumpet });
    }

    /// <summary>The first link decides how the message is shown.</summary>
    public ChatHrefInfo? Link => Links.FirstOrDefault();

    void ReadAttachment(JObject? attachment)
    {
        AttachInfo = attachment;
        if (attachment == null)
            return;
        Type = attachment["Type"].OptEnum(ChatMsgType.Normal);
        foreach (var link in attachment["HrefInfo"].OptArray())
            Links.Add(new(this, link.OptArray()));
    }

    /// <summary>Whether a history that was loaded anew tells of this message again.</summary>
    internal bool IsSame(ChatMsg other) => (Time, Msg, Player?.PlayerID) == (other.Time, other.Msg, other.Player?.PlayerID);

    public void Delete() => OnDelete?.Invoke();

    public void InsertInto(LinkedList<ChatMsg> list) => list.InsertByTime(this);

    public void AddEquipInfo(EquipInfo equip)
    {
        Links.Clear();
        Attach(equip.ReadID, ChatHrefType.EquipInfo, equip.ToArray());
    }

    public void AddEmojiInfo(EmojiData emoji)
    {
        Links.Clear();
        Attach($"{emoji.ID}", ChatHrefType.Emoji, [emoji.ID]);
    }

    public void AddHeroInfo(HeroInfo hero) => Attach(hero.Data.Data.Name, ChatHrefType.HeroInfo, hero.toArray());

    void Attach(string placeholder, ChatHrefType type, JArray info)
    {
        Msg = placeholder;
        Links.Add(new(null, type, info));
    }

    /// <summary>Empties the message for reuse; the sender stays.</summary>
    public void Clear()
    {
        Msg = "";
        Type = ChatMsgType.Normal;
        Links.Clear();
        OnDelete = null;
        AttachInfo = null;
        Time = 0;
    }

    /// <summary>The form that is sent. The server adds the sender and the time.</summary>
    public JObject ToJsonObject()
    {
        var attachment = new JObject { ["Type"] = (int)Type };
        if (Links.Count > 0)
            attachment["HrefInfo"] = JArray.From(Links, link => link.ToArray());
        return new() { ["Msg"] = Msg, ["AttachInfo"] = attachment };
    }
}
