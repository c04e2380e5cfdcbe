/*
 * Refusal codes of the arena, numbered on from 4901 in order, so inserting one shifts those after
 * it. MineModule uses NoFight too.
 */
using System.ComponentModel;

namespace Server.Game;

enum ArenaCode
{
    [Description("这场比试已经结束")] NoFight = 4901,
    [Description("对手已经换人，请重新挑选")] WrongOpponent,
    [Description("战斗冷却还未结束")] CoolingDown,
    [Description("战斗冷却已经结束")] NotCoolingDown,
    [Description("挑战次数还有剩余")] FightsLeft,
    [Description("今天不能再膜拜这位侠士")] CannotWorship,
    [Description("找不到这条战斗记录")] NoSuchLog,
    [Description("名次已经变了，抢不到这个称号")] NotThatPlace,
}
