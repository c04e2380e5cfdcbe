/*
 * Reasons for which MazeModule refuses a request about floors, sweeps or the team, each with its
 * own text.
 */
using System.ComponentModel;

namespace Server.Modules;

enum MazeCode
{
    [Description("你不在这一层")] OtherFloor = 3801,
    [Description("请先进入秘境")] NotInside = 3802,
    [Description("这一层还没有通关")] NotPassed = 3803,
    [Description("今日扫荡次数已经用完")] NoSweeps = 3804,
    [Description("今日购买次数已经达上限")] NoPurchases = 3805,
    [Description("请先安排出战的英雄")] NoTeam = 3806,
    [Description("秘境尚未开启")] Closed = 3807,
}
