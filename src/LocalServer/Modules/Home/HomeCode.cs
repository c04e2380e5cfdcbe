/*
 * Numbers the reasons for refusing a home request, from 5701 on. The home module passes them to
 * Fail or throws them in a Refusal, and each carries a Chinese sentence for it as its Description.
 */
using System.ComponentModel;

namespace Server.Modules;

enum HomeCode
{
    [Description("还没有仙府")] NoHome = 5701,
    [Description("已经有仙府了")] HasHome = 5702,
    [Description("正在修缮，请稍候")] Building = 5703,
    [Description("已经是最高等级")] HighestLevel = 5704,
    [Description("已经很干净了")] Clean = 5705,
    [Description("只能拜访好友的仙府")] NoFriend = 5706,
    [Description("今天已经帮过这位好友了")] Helped = 5707,
    [Description("这个位置还没有开启")] Locked = 5708,
    [Description("这个位置已经占用了")] Taken = 5709,
    [Description("这个位置是空的")] Empty = 5710,
    [Description("时间还没有到")] Waiting = 5711,
    [Description("这位英雄正忙着")] HeroBusy = 5712,
    [Description("留言须在1到40个字之间")] BadNotice = 5713,
    [Description("已经不需要帮忙了")] NeedsNoHelp = 5714,
}
