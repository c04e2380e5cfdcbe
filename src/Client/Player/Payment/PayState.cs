/*
 * Tells whether an order can be paid; PayOrderInfo.Pay proceeds only on CanPay.
 */
namespace GameClient;

public enum PayState
{
    NotEnabled,
    IsPaying,
    NotAvaliable,
    CanPay,
}
