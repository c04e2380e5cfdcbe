/*
 * Refusal codes of the ring tasks, each with a fixed number and the text that describes it.
 */
using System.ComponentModel;

namespace Server.Modules;

enum RingTaskCode
{
    [Description("先完成手上的环任务吧")] Busy = 5601,
    [Description("没有这件环任务")] NoSuchTask = 5602,
    [Description("本周环任务次数已达上限")] WeekUsedUp = 5603,
    [Description("还没有到达目的地")] StillWalking = 5604,
    [Description("这件环任务已经完成")] AlreadyDone = 5605,
}
