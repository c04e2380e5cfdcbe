/*
 * Tells whether a ticket can be bought; CanReset means yes.
 */
namespace GameClient;

public enum BuyArenaTicketState { HasRemainPlayTimes, Limited, NoGem, CanReset }
