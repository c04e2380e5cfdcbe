/*
 * Reasons for which EquipModule and its helpers refuse a request, each with the message that
 * describes it.
 */
using System.ComponentModel;

namespace Server.Modules;

enum EquipCode
{
    [Description("找不到这件装备")] NoSuchPiece = 3401,
    [Description("英雄等级不足，无法穿戴")] HeroTooLow = 3402,
    [Description("装备背包空间不足")] BagFull = 3403,
    [Description("装备已强化至满级")] AtHighestLevel = 3404,
    [Description("孔位的状态不对")] WrongSocket = 3405,
    [Description("这件道具不能用在这里")] WrongItem = 3406,
}
