/*
 * Refusals for paid activities, such as TurnModule's when no spin is left or paid.
 */
using System.ComponentModel;

namespace Server.Modules;

enum PaidActivityCode
{
    [Description("次数已用完，请下次再来")] NoDrawsLeft = 4301,
    [Description("未查询到相应订单，请稍后重试")] NotPaid = 4302,
    [Description("购买数量超出剩余数量")] TooFewShares = 4303,
}
