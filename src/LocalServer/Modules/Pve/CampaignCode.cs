/*
 * Numbers the refusals of the campaign from 3601 on, each described by its message in Chinese.
 */
using System.ComponentModel;

namespace Server.Modules;

enum CampaignCode
{
    [Description("此关卡尚未解锁")] Locked = 3601,
    [Description("探索次数不足，等待恢复或去购买吧！")] NoAdventureValue = 3602,
    [Description("这场挑战已经结束了")] NoFight = 3603,
    [Description("还没有装满的宝箱")] NoBox = 3604,
    [Description("宝箱已经不见了")] NoDrop = 3605,
    [Description("英雄们不在这一关")] NotHere = 3606,
}
