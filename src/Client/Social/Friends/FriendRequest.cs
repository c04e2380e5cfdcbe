/*
 * Holds a friend request and sends the player's answer. Accept and Refuse differ only in the
 * action and state that they pass to Answer.
 */
namespace GameClient;

/// <summary>Another player's request to become a friend.</summary>
/// <param name="json">The requester's profile with "Time".</param>
public class FriendRequest(JObject json)
{
    public readonly PlayerInfo Player = PlayerInfo.From(json);
    public readonly long Time = json["Time"].AsLong();

    public FriendRequestState State { get; private set; }

    public void Accept(Action<bool>? onDone) => Answer("Accept", FriendRequestState.Accepted, onDone);
    public void Refuse(Action<bool>? onDone) => Answer("Refuse", FriendRequestState.Refuced, onDone);

    void Answer(string action, FriendRequestState state, Action<bool>? onDone) => Client.DataPack.Request("Friend", action, [Player.PlayerID], _ =>
    {
        // The request leaves the list but keeps its state, so a row that still holds it can show
        // the outcome.
        State = state;
        Client.Friend.RequestList.Remove(this);
    }, onDone);
}
