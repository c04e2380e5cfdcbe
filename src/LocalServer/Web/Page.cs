/*
 * Builds small HTML pages of a title and one paragraph, with the style inside, so that the browser
 * fetches nothing more. The fixed pages are shared, while Account makes one for each name.
 */
using System.Net;
using System.Text;

namespace Server.Web;

/// <summary>A page for the system's browser.</summary>
sealed class Page(string title, string text)
{
    public static readonly Page Password = new("忘记密码",
        "账号只保存在这台电脑上，密码存成了谁也读不出的样子，所以找不回来。请换一个账号注册，或者用游客身份进入晓城。");

    public static readonly Page License = new("用户协议",
        "这是一个只在你自己的电脑上运行的游戏。账号和进度都留在本机，不会发送给任何人。请文明聊天，适度游戏。");

    public static Page Account(string name) => new("用户中心", name == "" ? "请先在游戏里登录。" : $"{name}，你好！账号和进度都保存在这台电脑上。");

    /// <summary>
    /// Both texts are encoded because a player's name can be among them: "&lt;b&gt;" arrives as
    /// "&amp;lt;b&amp;gt;". Single braces belong to the style.
    /// </summary>
    public byte[] Html => Encoding.UTF8.GetBytes($$"""
        <!doctype html>
        <html lang="zh-Hans">
        <meta charset="utf-8"><meta name="viewport" content="width=device-width">
        <title>{{WebUtility.HtmlEncode(title)}} - 晓钟录</title>
        <style>body { font: 18px/1.8 sans-serif; max-width: 32em; margin: 4em auto; padding: 0 1em; color: #3b2f2a; background: #f6ecd8 }</style>
        <h1>{{WebUtility.HtmlEncode(title)}}</h1>
        <p>{{WebUtility.HtmlEncode(text)}}</p>
        </html>
        """);
}
