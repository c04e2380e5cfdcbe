/*
 * Counts on Friend_OnReceiveExp; sending has its own checker, FriendSendExpChecker.
 */
namespace GameClient;

public sealed class FriendReceiveExpChecker() : CountingChecker(EventEnum.Friend_OnReceiveExp);
