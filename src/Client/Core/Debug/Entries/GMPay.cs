/*
 * Gets no button in GMMenu, since it has no Window member.
 */
namespace GameClient;

public sealed class GMPay;
