namespace GameUI;

/// <summary>Shows an image while any private conversation has unread messages.</summary>
public sealed class PersonalChatRedPoint : ChatRedPoint
{
    protected override NotifyMark Unread => Client.Chat.PrivateChat.NotifyMark;
}
