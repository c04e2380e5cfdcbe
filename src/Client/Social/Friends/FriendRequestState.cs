/*
 * Gives a friend request's progress three values: new, accepted or refused.
 */
namespace GameClient;

public enum FriendRequestState
{
    NewRequest,
    Accepted,
    Refuced,
}
