/*
 * Refusal codes of the trials, for stages that are closed, teams that do not fit and boxes or
 * sweeps not yet earned.
 */
using System.ComponentModel;

namespace Server.Modules;

enum TrialCode
{
    [Description("请先通关上个关卡")] Locked = 3701,
    [Description("侠士等级不足")] LowLevel = 3702,
    [Description("章节今日不开启")] NotToday = 3703,
    [Description("今日次数已达上限")] NoPlays = 3704,
    [Description("阵容不合这座试炼场的规矩")] BadTeam = 3705,
    [Description("这场试炼已经结束了")] NoFight = 3706,
    [Description("这个宝箱还打不开")] BoxClosed = 3707,
    [Description("需要首先通关此关卡")] NotWon = 3708,
}
