/*
 * Refusals about mine slots, such as a level outside the tier, a protected slot or nothing to
 * collect, each with its text in a Description.
 */
using System.ComponentModel;

namespace Server.Modules;

enum MineCode
{
    [Description("当前等级无法进入该区域")] WrongTier = 5301,
    [Description("资源位处于保护时间")] Protected = 5302,
    [Description("资源位正在被攻打")] UnderAttack = 5303,
    [Description("请先丢弃现有的资源位")] HoldsAnother = 5304,
    [Description("未占领任何资源位")] HoldsNone = 5305,
    [Description("资源位已经易主")] ChangedHands = 5306,
    [Description("资源位已过期")] Ended = 5307,
    [Description("当前无资源可收取")] NoYield = 5308,
    [Description("请先设置出战阵容")] NoTeam = 5309,
}
