/*
 * Codes for refusals around the world boss, counting on from Closed, so NotFallen is 5204.
 */
using System.ComponentModel;

namespace Server.Modules;

enum WorldBossCode
{
    [Description("太古邪神已被封印")] Closed = 5201,
    [Description("请先设置出战队伍")] NoTeam,
    [Description("队伍还在休整")] Resting,
    [Description("队伍无需复活")] NotFallen,
}
