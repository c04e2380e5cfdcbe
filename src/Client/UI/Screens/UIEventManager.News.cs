/*
 * Turns client events into short toasts about friends, guild, chat, home visits and titles. The
 * handlers sit in the listeners table, so they run only between RegisterListener and
 * UnRegisterListener; BroadcastMsg has to be called directly. Event arguments arrive untyped and
 * by position, so each handler relies on the order and types its event is sent with, and a wrong
 * cast throws. Text that players wrote goes through PlayerText.Line before it is shown.
 */
namespace GameUI;

public partial class UIEventManager
{
    /// <summary>A toast shows this many characters of a chat message.</summary>
    const int ChatPreviewLength = 20;

    // The colours of player names, guild duties and guild names in toasts.
    public Color32 NameColor = new(0, 255, 0);
    public Color32 DutyColor = new(255, 235, 4);
    public Color32 GuildColor = new(0, 0, 255);

    string Name(object name) => UIData.ColorText(PlayerText.Line((string)name), NameColor);
    /// <summary>
    /// Looks the id up in the player's own guild. Without a guild, or for an unknown member, the
    /// name is empty and the toast still appears.
    /// </summary>
    string MemberName(object id) => Name(Client.Me.Guild?.GetMember((string)id)?.Nickname ?? "");
    string DutyName(object duty) => UIData.ColorText(GuildCallBackMsg.GetGuildDutyName((GuildDuty)duty), DutyColor);
    string GuildName(object name) => UIData.ColorText(PlayerText.Line((string)name), GuildColor);

    void FriendMsg(EventEnum type, params object[] args)
    {
        // A deletion names no friend when the client did not know them.
        if ((args[0] is FriendRequest request ? request.Player : args[0]) is not PlayerInfo friend)
            return;
        var name = PlayerText.Line(friend.GetNickName());
        // The last arm serves Friend_OnGiftGet. Another friend event added to the listeners needs
        // its own arm, or it would announce a received gift.
        TextTip.Show(type switch
        {
            EventEnum.Friend_OnRequest => $"“{name}”向你发送了好友请求",
            EventEnum.Friend_OnNewFriend => $"成功添加好友“{name}”",
            EventEnum.Friend_OnDelete => $"您与“{name}”已解除好友关系",
            EventEnum.Friend_OnReceiveGift => $"好友“{name}”向你赠送了一份礼物",
            _ => $"好友“{name}”领取了你赠送的礼物",
        });
    }

    void GuildMsg(EventEnum type, params object[] args)
    {
        var guild = Client.Guild.GetFunc().DisplayName;
        // Positions differ between events: a duty change reads the member from 1, the old and new
        // duty from 2 and 3, and who changed it from 4. The last arm serves Guild_OnApplyMaster.
        TextTip.Show(type switch
        {
            EventEnum.Guild_OnRequest => $"{Name(args[0])}申请加入您的{guild}",
            EventEnum.Guild_OnAccept => $"您已被{Name(args[2])}同意加入{guild}{GuildName(args[1])}",
            EventEnum.Guild_OnRefuse => $"您被{Name(args[2])}拒绝加入{guild}{GuildName(args[1])}",
            EventEnum.Guild_OnMemberAccept => $"{MemberName(args[0])}被{Name(args[1])}同意加入{guild}",
            EventEnum.Guild_OnMemberEnter => $"{MemberName(args[0])}加入了{guild}",
            EventEnum.Guild_OnDutyChange => $"{Name(args[1])}的职位被{Name(args[4])}由{DutyName(args[2])}变更为{DutyName(args[3])}",
            EventEnum.Guild_OnMemberLeave => $"{Name(args[1])}离开了{guild}",
            EventEnum.Guild_OnKickout => $"您被{Name(args[2])}踢出了{guild}{Name(args[1])}",
            EventEnum.Guild_OnMemberKickout => $"{Name(args[1])}被{Name(args[2])}踢出了{guild}",
            EventEnum.Guild_OnMasterChange => $"{Name(args[3])}将{guild}转让给了{Name(args[1])}",
            _ => $"{Name(args[3])}成为了新任帮主",
        });
    }

    /// <summary>
    /// Stays silent while the chat board is open, and for a message without a sender.
    /// </summary>
    void ChatMsg(EventEnum type, params object[] args)
    {
        // The event has no arguments when a channel's history was reloaded.
        if (ChatBoard.instance || args is not [ChatMsg { Player: { } sender } msg, ..])
            return;
        // A link that has a label shows it instead of the message. Otherwise the text is cut
        // before PlayerText.Line, so the limit counts characters as InWords returns them.
        var text = ChatButtonMsgItem.NameOf(msg.Link?.Type ?? ChatHrefType.None) ?? PlayerText.Line(Shortened(TextSharp.InWords(msg.Msg)));
        if (type == EventEnum.Chat_OnGuildMsg)
            TextTip.Show($"{Name(sender.Nickname)}在{Client.Guild.GetFunc().DisplayName}中说：{text}");
        else if (!sender.IsMe)
            TextTip.Show($"{Name(sender.Nickname)}对您说：{text}");
    }

    static string Shortened(string text)
    {
        // Counts text elements rather than chars, so the cut can't split a surrogate pair or a
        // combined character. 20 elements stay whole; 21 become the first 20 and three dots.
        var characters = new System.Globalization.StringInfo(text);
        return characters.LengthInTextElements > ChatPreviewLength ? characters.SubstringByTextElements(0, ChatPreviewLength) + "..." : text;
    }

    /// <summary>Scrolls a broadcast through the banner. It is not among the listeners, because the main screen has a broadcast tip of its own.</summary>
    public void BroadcastMsg(EventEnum type, params object[] args)
    {
        if (type == EventEnum.BroadCast_OnMsg)
            BroadcastTip.Show($"{args[0]}");
    }

    static void HomeMsg(EventEnum type, params object[] args)
    {
        // Argument 0 is the friend's id and 1 the kind of visit. A kind not listed here gives null
        // and no toast.
        var deed = (HomeLogType)(int)args[1] switch
        {
            HomeLogType.Pass => "拜访了你的仙府",
            HomeLogType.Sweep => "帮助清扫了你的仙府",
            HomeLogType.ChestSpeed => "帮助加速了你的天鉴",
            HomeLogType.Watering => "浇灌了你的结缘树",
            _ => null,
        };
        if (deed != null && Client.Friend[(string)args[0]] is { } friend)
            TextTip.Show(PlayerText.Line(friend.Nickname) + deed);
    }

    static void OnTitleRobed(EventEnum type, params object[] args)
    {
        // Argument 0 is the title's item id and 1 the name of the player who took it. An id that
        // finds no item shows nothing.
        if (Client.Item[(int)args[0]] is { } title)
            TextTip.Show($"称号 {Colored.Red(title.Name)} 被 {Colored.Red(PlayerText.Line((string)args[1]))} 抢夺");
    }
}
