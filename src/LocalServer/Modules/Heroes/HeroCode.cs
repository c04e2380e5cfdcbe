/*
 * Numbers the refusals for requests about heroes themselves, such as giving them up or raising
 * rank and rating, each with its message.
 */
using System.ComponentModel;

namespace Server.Modules;

enum HeroCode
{
    [Description("初始英雄无法分解")] IsLead = 3101,
    [Description("英雄当前在主线战斗中")] InCampaign = 3102,
    [Description("英雄当前在勤务殿任务中")] Dispatched = 3103,
    [Description("英雄当前在练武台防守阵容中")] Defending = 3104,
    [Description("英雄正在修炼中")] Practising = 3105,
    [Description("材料英雄不合要求")] WrongMaterial = 3106,
    [Description("同名英雄已达上限")] TooManyOfKind = 3107,
    [Description("元神石尚未集齐")] SpiritsMissing = 3108,
}
