/*
 * Tells whether a gift can be collected or what prevents it.
 */
namespace GameClient;

public enum FriendGiftGetStatus
{
    AlreadyGot,
    NoGold,
    NoGem,
    NoCurrency,
    CanGet,
}
