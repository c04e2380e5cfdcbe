/*
 * Numbers the refusals about activities, sign-in, invitations and timed tasks, each with a Chinese
 * description, for use with Fail and Refusal.
 */
using System.ComponentModel;

namespace Server.Game;

enum ActivityCode
{
    [Description("活动未开启或已结束")] NotRunning = 4201,
    [Description("活动结束时可以领取奖励")] NotOver = 4202,
    [Description("今天已经签到过啦")] Signed = 4203,
    [Description("这一天不能补签")] NoRemedy = 4204,
    [Description("邀请码不存在")] NoSuchInvite = 4205,
    [Description("不能使用自己的邀请码")] OwnInvite = 4206,
    [Description("已经使用过邀请码")] Invited = 4207,
    [Description("任务已超时")] TimeUp = 4208,
}
