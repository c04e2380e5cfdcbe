/*
 * Switches between the list of conversations and a single one, with nowSession as the state that
 * decides which. Enabling the page always returns to the list. Whoever opens a conversation sets
 * nowSession first and then calls OpenChatBoard, which shows its messages and marks them read.
 * Private message events lead to OnMsg, which refreshes whichever view is showing.
 */
namespace GameUI;

/// <summary>The private page: the list of conversations, or one of them.</summary>
public sealed class PersonalChat : ChatPage
{
    public LoopListContent content;
    public SceneObject goChat;
    public SceneObject goPlayer;
    public SceneObject goEmpty;
    public Text chatPlayerName;

    /// <summary>The open conversation; null while the list shows.</summary>
    public PrivateChatSession? nowSession { get; set; }

    protected override string? Partner => nowSession?.Player.PlayerID;

    protected override void OnEnabled()
    {
        OpenPlayerListBoard();
        Client.EventMgr.Listen(this, OnMsg, EventEnum.Chat_OnPrivateMsg);
    }

    public void InitData()
    {
        SetListData();
        // Makes this page the one that the input field works for.
        ipfInput.currentChat = this;
    }

    public void OpenPlayerListBoard()
    {
        nowSession = null;
        ShowView(conversation: false);
        InitData();
    }

    public void OpenChatBoard()
    {
        chatPlayerName.Value = PlayerText.Line(nowSession?.Player.GetNickName() ?? "");
        ShowView(conversation: true);
        SetData(nowSession);
    }

    void ShowView(bool conversation)
    {
        goPlayer.Active = !conversation;
        // The input field goes with the conversation, as the list has no partner to write to.
        goChat.Active = ipfInput.Object.Active = conversation;
    }

    public void SetListData()
    {
        var sessionList = Client.Chat.PrivateChat.GetSessionList();
        goEmpty.Active = sessionList.Count == 0;
        content.Refill(sessionList);
    }

    public void SetData(PrivateChatSession? session)
    {
        // A null session only empties the message view and leaves nowSession as it was.
        ShowMessages(session?.MsgList ?? []);
        if (session == null)
            return;
        nowSession = session;
        session.ReadSession(null);
        ScrollToNewest();
    }

    public void OnMsg(EventEnum e, object[] args)
    {
        if (nowSession == null)
            SetListData();
        else if (args.Length == 0) // All conversations were loaded anew. The server does not list one without messages.
            SetData(Client.Chat.PrivateChat.StartSession(nowSession.Player));
        else if (args is [_, PrivateChatSession session] && session == nowSession)
            AddNewMsg();
    }

    public void AddNewMsg()
    {
        var session = nowSession!;
        ShowMessages(session.MsgList);
        ScrollToNewest();
        session.ReadSession(null);
    }

    public override void SendMsg(ChatMsg msg, Action<bool>? onDone)
    {
        // A message without content ends here, and onDone is not called.
        if (!HasContent(msg))
            return;
        if (nowSession == null)
            Fail("请选择侠士再发送私聊");
        else
            Client.Friend.CheckMyBlackFriend(nowSession.Player.PlayerID, isBlocked =>
            {
                if (isBlocked)
                    Fail("该好友已被你拉入黑名单，消息发送失败");
                else
                    nowSession.SendMsg(msg, OnSent);
            });

        void Fail(string reason)
        {
            TextTip.Show(reason);
            onDone?.Invoke(false);
        }

        void OnSent(bool success, bool isBlack)
        {
            // Only plain success reports true. A refusal by the partner's black list counts as a
            // failure with its own text.
            if (success)
                onDone?.Invoke(true);
            else
                Fail(isBlack ? "消息已发出但被拒收，您已被对方加入黑名单" : "消息发送失败");
        }
    }
}
