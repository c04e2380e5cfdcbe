/*
 * Tells gifts sent from gifts received; FriendLog.Type never yields Unknown.
 */
namespace GameClient;

public enum FriendLogType
{
    SendFavor,
    ReceivedFavor,
    Unknown,
}
