using GameUI;

namespace GameClient;

/// <summary>The player's mails as the server last listed them.</summary>
public class ModMailbox : ClientModule
{
    readonly Dictionary<int, Mail> mailList = [];

    /// <summary>Lit while a mail is unread.</summary>
    public readonly NotifyMark NotifyMark = new();

    /// <summary>Counts also the mails that have come since the list was fetched.</summary>
    public int NewMailCount { get; private set; }

    public SystemFunc GetFunc() => Client.FuncMgr.GetFunc("Mailbox")!;

    public override void InitInfo(JObject json) => Client.DataPack.RegisterRPC("Mail.OnNewMail", OnNewMail);

    public override void ResetInfo()
    {
        NewMailCount = 0;
        mailList.Clear();
    }

    void OnNewMail(JArray args)
    {
        NewMailCount++;
        TextTip.Show("收到新的邮件，请注意查收");
        Client.EventMgr.SendEvent(EventEnum.System_NewMail);
    }

    /// <param name="onDone">Gets the success flag, and whether a new mail waits.</param>
    public void CheckNewMail(Action<bool, bool>? onDone)
    {
        var hasNew = false;
        Client.DataPack.Request("Mail", "CheckNewMail", null, reply =>
        {
            hasNew = reply[0].AsBool();
            var known = NewMailCount;
            NewMailCount = reply[1].AsInt();
            RemoveExpired(); // The server has not counted them.
            if (NewMailCount != known)
                Client.EventMgr.SendEvent(EventEnum.System_NewMail);
        }, success => onDone?.Invoke(success, hasNew));
    }

    public void FetchMailList(Action<bool>? onDone) => Client.DataPack.Request("Mail", "FetchMailList", null, reply =>
    {
        var known = mailList.ToDictionary();
        mailList.Clear();
        foreach (var json in reply[0].AsArray())
        {
            var mail = known.GetValueOrDefault(json["ID"].AsInt()) ?? new(json.AsObject());
            mail.IsRead = json["IsRead"].OptBool(false);
            mailList[mail.ID] = mail;
        }
        NewMailCount = Math.Min(NewMailCount, mailList.Values.Count(mail => !mail.IsRead)); // Some may have expired.
    }, onDone);

    /// <summary>Unread mails come first; within each group the newest.</summary>
    public List<Mail> GetMailList() =>
        [.. mailList.Values.Where(mail => !mail.IsOver && (!mail.IsRead || !mail.AutoDestroy)).OrderBy(mail => mail.IsRead).ThenByDescending(mail => mail.SendTime)];

    public void RemoveMail(int id) => mailList.Remove(id);

    public override void CheckNotify()
    {
        NewMailCount = Math.Max(0, NewMailCount - RemoveExpired());
        var isLit = NewMailCount > 0;
        foreach (var (_, mail) in mailList)
            isLit |= !mail.IsRead;
        NotifyMark.ChangeNotify(isLit);
    }

    /// <summary>Returns how many of them nobody has read.</summary>
    int RemoveExpired()
    {
        var unread = 0;
        foreach (var (id, mail) in mailList)
            if (mail.IsOver)
            {
                unread += mail.IsRead ? 0 : 1;
                RemoveMail(id);
            }
        return unread;
    }

    internal void MarkRead(Mail mail)
    {
        if (!mail.IsRead && NewMailCount > 0)
            NewMailCount--;
        mail.IsRead = true;
        if (mail.AutoDestroy)
            RemoveMail(mail.ID);
    }

    /// <param name="onDone">Gets the success flag, the items gained, those not gained and the equipment; the last two are null when empty.</param>
    public void GetAllAttachment(Action<bool, List<RewardItemInfo>?, List<RewardItemInfo>?, List<EquipInfo>?> onDone)
    {
        if (mailList.Count == 0)
        {
            onDone(false, null, null, null);
            return;
        }
        List<RewardItemInfo>? gained = null;
        List<RewardItemInfo>? notGained = null;
        List<EquipInfo>? equips = null;
        Client.DataPack.Request("Mail", "GetAllAttachment", null, reply =>
        {
            var changes = reply[0].GetArray();
            var takenIds = reply[1].AsArray();
            gained = RewardItemInfo.ReadRewards(reply[2].OptArray());
            notGained = NullIfEmpty(RewardItemInfo.ReadRewards(reply[3].OptArray()));
            equips = NullIfEmpty(ReceiveEquips(reply[4]));
            foreach (var id in takenIds)
                if (mailList.TryGetValue(id.AsInt(), out var mail))
                    MarkRead(mail);
                else if (NewMailCount > 0)
                    NewMailCount--;
            Client.Bag.ApplyItemAmount(changes, gained);
        }, success => onDone(success, gained, notGained, equips));
    }

    static List<T>? NullIfEmpty<T>(List<T> list) => list.Count > 0 ? list : null;

    /// <summary>Adds the equipment of a reply to the player's and returns it.</summary>
    internal static List<EquipInfo> ReceiveEquips(JToken arrays)
    {
        var equips = arrays.OptArray().ToList(array => new EquipInfo(array.AsArray()));
        equips.ForEach(Client.Equip.AddInfo);
        return equips;
    }
}
