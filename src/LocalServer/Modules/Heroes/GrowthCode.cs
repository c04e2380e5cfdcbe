/*
 * Numbers the refusals for talent, meridian, mantra, spirit stone and biography requests, each
 * with its message in Chinese.
 */
using System.ComponentModel;

namespace Server.Modules;

enum GrowthCode
{
    [Description("天赋已加锁无法洗炼")] AllTalentsLocked = 3301,
    [Description("经脉尚未注满")] MeridianNotFull = 3302,
    [Description("请先参悟真言并破境")] MantraTooLow = 3303,
    [Description("已镶嵌该元神石")] SpiritInlaid = 3304,
    [Description("英雄等级不足")] HeroTooLow = 3305,
    [Description("此残卷已激活无需再次激活")] ChapterUnlocked = 3306,
}
