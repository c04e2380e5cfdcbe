/*
 * Counts on Friend_OnDelete; the base class decides how much an event adds.
 */
namespace GameClient;

public sealed class FriendDeleteChecker() : CountingChecker(EventEnum.Friend_OnDelete);
