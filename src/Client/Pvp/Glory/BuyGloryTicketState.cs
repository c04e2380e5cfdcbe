/*
 * The verdict on buying a glory ticket; only CanReset lets ModGlory.BuyTicket send its request.
 */
namespace GameClient;

public enum BuyGloryTicketState { HasRemainPlayTimes, Limited, NoGem, CanReset }
