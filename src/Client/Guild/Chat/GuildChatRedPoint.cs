namespace GameUI;

/// <summary>Shows an image while the guild channel has unread messages.</summary>
public sealed class GuildChatRedPoint : ChatRedPoint
{
    protected override NotifyMark Unread => Client.Chat.GuildChat.NotifyMark;
}
