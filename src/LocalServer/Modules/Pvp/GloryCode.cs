/*
 * Numbers the season's refusals from 5001 up, each with its text.
 */
using System.ComponentModel;

namespace Server.Modules;

enum GloryCode
{
    [Description("本赛季已经结束")] SeasonOver = 5001,
    [Description("请先设置出战队伍")] NoTeam,
    [Description("宝箱还未解锁")] ChestLocked,
}
