/*
 * Draws one conversation with its icon, unread mark and last line, and opens or deletes it; the
 * list binds a row through OnSetItemData, which leads to SetData and RefreshData.
 */
namespace GameUI;

/// <summary>A row of the list of private conversations.</summary>
public sealed class ChatPlayerItem : BaseLoopListItem
{
    public CommonPlayerIcon icon;
    public Image sprRedPoint;
    public Text txtLastMsg;

    PrivateChatSession session;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        if (obj is PrivateChatSession bound)
            SetData(bound);
    }

    public void SetData(PrivateChatSession session)
    {
        this.session = session;
        RefreshData();
    }

    public override void RefreshData()
    {
        icon.SetData(session.Player);
        sprRedPoint.Object.Active = session.HasNewMsg;
        // Last is null for a conversation without messages, which then shows an empty line.
        txtLastMsg.Value = session.MsgList.Last is { } last ? new ChatButtonMsgItem(last.Value, ChatLineKind.PvpChat).Summary : "";
    }

    public void OpenChat() => ChatBoard.Show(session, null);

    public void DeleteChat()
    {
        // Keeps the conversation that was asked about, since the list may bind this row to another
        // one before the player confirms.
        var doomed = session;
        NoticeTip.Warn("删除对话后聊天记录清空，是否删除此对话消息？", () => doomed.CloseSession(success =>
        {
            if (success && ChatBoard.instance)
                ChatBoard.instance.personal.InitData();
        }));
    }
}
