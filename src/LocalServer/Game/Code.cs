/*
 * Gives each refusal a number and a player's text; GameServer.Answer undoes the request's unsaved
 * changes, then replies with the refusal.
 */
using System.ComponentModel;

namespace Server.Game;

/// <summary>The reasons for refusing a request, each with its text for the player.</summary>
enum Code
{
    [Description("请求出错，请稍后再试")] BadRequest = 2001,
    /// <summary>
    /// No action has the requested name; Answer sends this refusal to ReportBroken, not the plain
    /// log.
    /// </summary>
    [Description("该功能尚未开放")] Unknown = 2002,
    /// <summary>
    /// Answer's fallback for exceptions other than a Refusal, JsonException or full disk.
    /// </summary>
    [Description("服务器出错，请稍后再试")] Broken = 2003,
    [Description("登录已失效，请重新登录")] NotSignedIn = 2004,
    [Description("服务器维护中，请稍后再试")] Repairing = 2005,
    [Description("账号不存在")] NoSuchAccount = 2006,
    [Description("密码错误")] WrongPassword = 2007,
    [Description("该账号已被注册")] AccountTaken = 2008,
    [Description("账号或密码不合要求")] BadAccount = 2009,
    /// <summary>
    /// Attribute arguments must be constants, so Disk.Full has to stay one.
    /// </summary>
    [Description(Disk.Full)] DiskFull = 2010,
    [Description("数量不足")] NotEnough = 2101,
    [Description("今日次数已用完")] NoTimesLeft = 2102,
    [Description("条件尚未达成")] NotYet = 2103,
    [Description("奖励已经领取")] AlreadyTaken = 2104,
    [Description("该名字已被使用")] NameTaken = 2105,
    [Description("名字不合要求")] BadName = 2106,
    [Description("已达上限")] AtLimit = 2107,
    [Description("找不到该侠士")] NoSuchPlayer = 2108,
}
