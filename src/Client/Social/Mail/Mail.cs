namespace GameClient;

/// <summary>One mail. Its body is fetched when the player first opens it; a mail with attachments counts as read once they are taken.</summary>
public class Mail
{
    public readonly int ID;
    public readonly string Title;
    public readonly string Sender;
    public readonly SpriteData Icon;
    public readonly DateTime SendTime;
    public readonly DateTime ValidTime;

    /// <summary>The mail leaves the list once it is read.</summary>
    public readonly bool AutoDestroy;
    public readonly bool IsGetReward;

    public bool IsRead { get; internal set; }

    /// <summary>Null until <see cref="GetContent"/> has succeeded.</summary>
    public string? Content { get; private set; }
    public List<ItemAmount> Attachment { get; private set; }
    public List<EquipInfo> EquipAttach { get; private set; }

    public Mail(JObject json)
    {
        ID = json["ID"].AsInt();
        Title = json["Title"].AsString();
        Sender = json["Sender"].AsString();
        Icon = json["IconID"].GetInt() is { } icon ? Client.Icon[icon] : Client.Icon.NullIcon;
        SendTime = json["SendTime"].AsLong().ToDateTime();
        ValidTime = json["ValidTime"].AsLong().ToDateTime();
        AutoDestroy = json["AutoDestroy"].AsBool();
        IsRead = json["IsRead"].OptBool(false);
        IsGetReward = json["IsGetReward"].OptBool(false);
        ReadAttachments(json["Attachment"], json["EquipAttach"]);
    }

    /// <summary>The server no longer knows the mail.</summary>
    public bool IsOver => ValidTime < Client.System.NowTime;

    /// <summary>Whether the mail came with items or equipment.</summary>
    public bool HasAttachment => Attachment.Count + EquipAttach.Count > 0;

    void ReadAttachments(JToken items, JToken equips)
    {
        Attachment = items.OptArray().ToList<ItemAmount>(item => new RewardItemInfo(item.AsArray()));
        EquipAttach = equips.OptArray().ToList(equip => new EquipInfo(equip.AsObject(), 1));
    }

    public void GetContent(Action<bool>? onDone)
    {
        if (Content != null)
        {
            onDone?.Invoke(true);
            return;
        }
        Client.DataPack.Request("Mail", "GetMailDetail", [ID], reply =>
        {
            Content = reply[0].GetString() ?? "";
            ReadAttachments(reply[1], reply[2]);
            if (!HasAttachment)
                Client.Mailbox.MarkRead(this);
        }, onDone);
    }

    /// <param name="onDone">Gets the success flag, the items and the equipment received.</param>
    public void GetAttachment(Action<bool, List<RewardItemInfo>?, List<EquipInfo>?> onDone)
    {
        if (Content == null || !HasAttachment || IsRead)
        {
            onDone(false, null, null);
            return;
        }
        List<RewardItemInfo>? rewards = null;
        List<EquipInfo> equips = [];
        Client.DataPack.Request("Mail", "GetAttachment", [ID], reply =>
        {
            rewards = Attachment.ConvertAll(item => new RewardItemInfo(item));
            Client.Bag.ApplyItemAmount(reply[0].GetArray(), rewards);
            equips = ModMailbox.ReceiveEquips(reply[1]);
            Client.Mailbox.MarkRead(this);
        }, success => onDone(success, rewards, equips));
    }
}
