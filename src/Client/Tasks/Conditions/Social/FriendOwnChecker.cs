/*
 * Uses the present length of the friend list, so friends made earlier count too.
 */
namespace GameClient;

public sealed class FriendOwnChecker : TaskChecker
{
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Friend_OnNewFriend];
    public override int TaskProgress => Client.Friend.GetFriendList().Count;
}
