/*
 * Shows another player's guild, team and battle power, and offers friendship, private chat,
 * blocking and reporting. Show fetches the team first and opens the card in the reply, where
 * SetData stores the player, the team and the quoted text before RefreshData draws them. The
 * buttons send requests whose replies may come after the card is gone, so the reply handlers that
 * redraw it test the component first. A timer and the friend events keep the open card current.
 */
namespace GameUI;

/// <summary>The card of another player, with their team and what can be done with them.</summary>
public sealed class ChatPlayerInfoDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Chat/ChatPlayerInfoDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ChatPlayerInfo, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    /// <summary>One report starts the cool-down for all players.</summary>
    [field: PerAccount] public static long LastReportTime { get; set; }

    public CommonPlayerIcon icon;
    public Text labGuildName;
    public Text labButton;
    public Text txtBlackList;
    public Text txtBattlePower;
    public SceneObject goTeam;
    public SceneObject goNoTeam;
    public List<CommonHeroIconBase> heros = [];
    public Image imgReportButton;
    public Text txtReportButton;

    PlayerInfo info;
    TeamInfo? team;
    string? sendMessage;

    /// <summary>
    /// Seconds left, zero or less when a report is allowed. With a cool-down of 60, a report at
    /// 1000 leaves 40 at 1020. The absolute difference also gives 40 at 980, so a clock that was
    /// set back cannot stretch the wait beyond the cool-down.
    /// </summary>
    static long ReportCD => Client.System.ReportPlayerCD - Math.Abs(LastReportTime - Client.System.NowTimeStamp);

    string PlayerName => PlayerText.Line(info.GetNickName());

    /// <param name="sendMessage">The chat text through which the card is opened; a report quotes it.</param>
    public static void Show(PlayerInfo playerInfo, string? sendMessage = null)
    {
        if (playerInfo.IsMe)
            TextTip.Show("当前为自己的信息");
        else
            Client.Player.GetPlayerTeam(playerInfo.PlayerID, (_, team) =>
                UI.Dialog.ShowUI<ChatPlayerInfoDialog>(ThisInfo, card => card.SetData(playerInfo, team, sendMessage)));
    }

    static readonly EventEnum[] changes = [EventEnum.Friend_OnNewFriend, EventEnum.Friend_OnDelete];

    protected override void OnEnabled()
    {
        Client.Timer.Repeat(this, 1, UpdateReportCdTime);
        Client.EventMgr.Listen(this, OnFriendChange, changes);
    }

    void OnFriendChange(EventEnum type, object[] args) => RefreshData();

    public void SetData(PlayerInfo? info, TeamInfo? team, string? sendMessage)
    {
        if (info == null)
        {
            TextTip.Show("获取玩家信息出错");
            UI.Dialog.CloseUI();
            return;
        }
        this.info = info;
        this.team = team;
        this.sendMessage = sendMessage;
        RefreshData();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        RefreshData();
    }

    public void RefreshData()
    {
        txtBlackList.Value = info.IsInBlackList ? "删除黑名单" : "加入黑名单";
        labButton.Value = info.IsMyFriend ? "删除好友" : "添加好友";
        icon.SetData(info);
        // Stays empty without a guild, or when the duty name is null or empty, so that no bare
        // brackets follow the guild's name.
        var duty = info.Guild?.GetDutyName(info.PlayerID) is { Length: > 0 } title ? $"（{title}）" : "";
        labGuildName.Value = info.Guild == null
            ? $"未加入{Client.Guild.GetFunc().DisplayName}"
            : $"帮会：<color=#0093DDFF>{PlayerText.Line(info.Guild.Name)}{duty}</color>";
        goTeam.Active = team is { ActualCount: > 0 };
        goNoTeam.Active = team is { ActualCount: 0 }; // It is null when the server has not told it.
        txtBattlePower.Value = $"{team?.TotalBattlePoint ?? 0:#,0}";
        SetTeamInfo(team?.Heros ?? []);
        UpdateReportCdTime();
    }

    /// <summary>
    /// The slots drive the loop, not the heroes: with 6 slots and 4 heroes, slots 4 and 5 get null
    /// in place of what they held before, and heroes beyond the last slot are left out.
    /// </summary>
    public void SetTeamInfo(List<HeroInfo?> heroes)
    {
        foreach (var (index, slot) in heros.Index())
            slot.SetData(heroes.ElementAtOrDefault(index));
    }

    /// <summary>
    /// Reads no player data, only the account's last report, so the timer can call it at any
    /// moment.
    /// </summary>
    public void UpdateReportCdTime()
    {
        var wait = ReportCD;
        PlaxoGrey.SetGreyMaterailAll(imgReportButton, wait > 0);
        txtReportButton.Value = wait > 0 ? $"举报玩家 ({wait})" : "举报玩家";
    }

    /// <summary>
    /// The order of the tests matters: a blocked player must be unblocked before anything else, and
    /// a request goes out only to someone who is neither a friend nor in the list of pending
    /// requests.
    /// </summary>
    public void FriendButton()
    {
        if (info.IsInBlackList)
            TextTip.Show($"请先将{PlayerName}从黑名单中移除");
        else if (info.IsMyFriend)
            NoticeTip.Warn($"是否删除好友：{PlayerName}", () => Client.Friend.DeleteFriend(info, CloseOnSuccess));
        else if (Client.Friend.IsInAskAddFriendList(info))
            TextTip.Show("对方已在申请列表中");
        else if (FriendBoard.HasRoom())
            NoticeTip.Ask($"是否向{PlayerName}发送好友申请?", () => Client.Friend.RequestFriend(info, CloseOnSuccess));
    }

    /// <summary>
    /// Static and by dialog type, so it touches no field of a card that may be gone when the reply
    /// comes.
    /// </summary>
    static void CloseOnSuccess(bool success)
    {
        if (success)
            UI.Dialog.CloseDialog(ThisInfo.Type);
    }

    public void PrivateChatButton()
    {
        if (!FuncLock.Pass(Client.Chat.GetFunc(), isSilent: true))
            return;
        // Reuses the conversation with this player if there is one, so its messages are kept.
        var session = Client.Chat.PrivateChat.StartSession(info);
        UI.Dialog.CloseUI();
        ChatBoard.Show(session, null);
    }

    /// <summary>
    /// Switches the block on or off. Unblocking is sent at once, while blocking asks first and is
    /// refused as soon as the count equals the limit.
    /// </summary>
    public void AddBlackList()
    {
        if (info.IsInBlackList)
            Client.Friend.DeleteBlackList(info, OnUnblocked);
        else if (Client.Friend.BlackListCount >= Client.Friend.Limit)
            TextTip.Show("黑名单列表数量已经达到上限");
        else
            NoticeTip.Warn("是否确认将对方加入黑名单？", EndFriendshipAndBlock);
    }

    /// <summary>
    /// A friend is deleted first, and the block is sent only if that succeeds. For anyone else
    /// Block(true) goes straight on.
    /// </summary>
    void EndFriendshipAndBlock()
    {
        if (info.IsMyFriend)
            Client.Friend.DeleteFriend(info, Block);
        else
            Block(true);

        void Block(bool isNoFriend)
        {
            if (isNoFriend)
                Client.Friend.AddBlackList(info, OnBlocked);
        }
    }

    void OnBlocked(bool success)
    {
        if (!success)
        {
            if (this)
                RefreshData(); // The friendship has ended all the same.
            return;
        }
        TextTip.Show("已将对方加入黑名单");
        // The black list is loaded anew before anything is redrawn. The card and the black list
        // window are tested separately, as either may be open without the other.
        Client.Friend.InitMyBlackFriends(true, loaded =>
        {
            if (loaded && this)
                RefreshData();
            if (loaded && BlackFriendWindow.instance)
                BlackFriendWindow.instance.ResetData();
        });
    }

    void OnUnblocked(bool success)
    {
        if (!success)
            return;
        TextTip.Show("已从黑名单中移除");
        // The push that removes the entry may come after this reply.
        Client.Friend.RemoveBlackList(info.PlayerID);
        if (this)
            RefreshData();
    }

    public void ReportPlayerButton()
    {
        // The pattern reads ReportCD once, so the number shown is the one that was tested. The
        // cool-down starts in the callback, not when the report dialog opens.
        if (ReportCD is > 0 and var wait)
            TextTip.Show($"{wait}秒后可再次举报");
        else if (FuncLock.Pass(Client.System.GetReportPlayerFunc(), isSilent: true))
            ReportPlayerDialog.Show(info, sendMessage, () => LastReportTime = Client.System.NowTimeStamp);
    }
}
