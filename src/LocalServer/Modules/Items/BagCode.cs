/*
 * Numbers the refusals of bag and altar requests, from 3001 on.
 */
using System.ComponentModel;

namespace Server.Modules;

enum BagCode
{
    [Description("背包已扩充到最大")] Largest = 3001,
    [Description("装备背包空间不足")] NoEquipmentRoom = 3002,
    [Description("现在没有免费的历练")] NoFreeDraw = 3003,
}
