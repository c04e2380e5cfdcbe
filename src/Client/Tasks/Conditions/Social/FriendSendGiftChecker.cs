/*
 * Counts on Friend_SendGift, the counterpart of FriendReceiveGiftChecker's event.
 */
namespace GameClient;

public sealed class FriendSendGiftChecker() : CountingChecker(EventEnum.Friend_SendGift);
