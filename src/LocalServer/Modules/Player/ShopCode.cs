/*
 * Numbers the refusals of shop purchases, each described by its message in Chinese.
 */
using System.ComponentModel;

namespace Server.Modules;

enum ShopCode
{
    [Description("该物品已售罄")] SoldOut = 4101,
    [Description("掌柜刚换了一批货，请重新挑选")] StockRenewed = 4102,
    [Description("该礼包已经下架")] NoSuchPackage = 4103,
    [Description("特权等级不足")] NeedsVip = 4104,
}
