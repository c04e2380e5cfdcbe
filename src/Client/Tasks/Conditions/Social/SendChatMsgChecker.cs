namespace GameClient;

/// <summary>Counts the messages sent on the channel that the parameter names; 0 is the world channel.</summary>
public sealed class SendChatMsgChecker() : CountingChecker(EventEnum.Chat_SendMsg)
{
    int chatType;

    protected override string StatKey => $"SendChatMsg_{chatType}";

    public override void SetTaskParam(string? paramStr) => chatType = Numbers(paramStr, 1)[0];
    protected override int Amount(EventEnum eventType, object[] args) => Convert.ToInt32(args[0]) == chatType ? 1 : 0;
}
