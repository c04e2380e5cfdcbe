/*
 * Reasons for which ImmortalModule refuses a request, from a missing guild to a used-up day, with
 * the text for each in its Description.
 */
using System.ComponentModel;

namespace Server.Modules;

enum ImmortalCode
{
    [Description("加入帮会后才能接差事")] NoGuild = 5501,
    [Description("这件差事已经撤下了")] NoSuchTask = 5502,
    [Description("这件差事已经有人去了")] Started = 5503,
    [Description("这件差事不在进行中")] NotRunning = 5504,
    [Description("有英雄不合这件差事的要求")] WrongHero = 5505,
    [Description("有英雄正忙着别的事")] BusyHero = 5506,
    [Description("今日的差事已经派完了")] DayUsedUp = 5507,
    [Description("差事都有人去了，没有可换的")] NothingToRefresh = 5508,
}
