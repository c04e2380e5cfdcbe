/*
 * Gives the kinds of gift fixed numbers; FriendGiftInfo collects only Item.
 */
namespace GameClient;

public enum FriendGiftType
{
    Item = 1,
    Artifact = 2,
}
