/*
 * Sorts messages by treatment; the number is sent, so order matters.
 */
namespace GameClient;

public enum ChatMsgType
{
    Normal,
    GuildInvite,
    System,
}
