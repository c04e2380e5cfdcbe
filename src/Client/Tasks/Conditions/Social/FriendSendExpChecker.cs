/*
 * Counts on Friend_OnSendExp, the counterpart of FriendReceiveExpChecker's event.
 */
namespace GameClient;

public sealed class FriendSendExpChecker() : CountingChecker(EventEnum.Friend_OnSendExp);
