/*
 * Counts on Friend_OnReceiveGift; sending has its own checker, FriendSendGiftChecker.
 */
namespace GameClient;

public sealed class FriendReceiveGiftChecker() : CountingChecker(EventEnum.Friend_OnReceiveGift);
