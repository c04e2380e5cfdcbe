/*
 * Refusals of the chest fields; each Description holds the text for its case.
 */
using System.ComponentModel;

namespace Server.Modules;

enum ChestCode
{
    [Description("这个天鉴位还没有开启")] Locked = 5401,
    [Description("这里已经有一个天鉴了")] Taken = 5402,
    [Description("这里没有天鉴")] Empty = 5403,
    [Description("天鉴还没有解锁完毕")] Waiting = 5404,
}
