/*
 * Checks how an ErrorCode is read from a server's answer, which texts stand in for missing ones,
 * and how it converts and compares.
 */
using ZorvPlugin.Common;
using ZorvPlugin.Data.Json;

namespace Tests;

public class ErrorCodeTests
{
    [Theory]
    [InlineData("{'info':'忙'}", ErrorCodeType.Tip, "忙", "忙")]
    [InlineData("{'type':4}", ErrorCodeType.Logout, "未知错误信息", "未知错误信息")]
    [InlineData("[2,17,'log']", ErrorCodeType.Notify, "17", "log")]
    public void Servers_describe_errors(string answer, ErrorCodeType type, string info, string desc)
    {
        // Objects may leave out parts: without a type it is a Tip, and Desc follows Info. Arrays
        // go by position, as type, info and desc, and a number as info becomes text.
        var json = JToken.Parse(answer)!;
        var error = json.IsObject ? new ErrorCode(5, json.AsObject()) : new ErrorCode(5, json.AsArray());
        Assert.Equal((5, type, info, desc), (error.Code, error.Type, error.Info, error.Desc));
    }

    [Fact]
    public void Short_arrays_are_unreadable() =>
        Assert.Throws<JIndexOutOfRangeException>(() => new ErrorCode(5, new JArray { 1, "text" }));

    [Fact]
    public void Empty_texts_are_replaced_for_the_player_only()
    {
        var error = new ErrorCode(5, ErrorCodeType.Notify, "", null);
        // Info gets the general message, while Desc stays empty, with null turned into an empty
        // text.
        Assert.Equal(("未知错误信息", ""), (error.Info, error.Desc));
    }

    [Fact]
    public void Only_the_code_counts()
    {
        ErrorCode? none = null;
        Assert.True(new ErrorCode(0, ErrorCodeType.Logout, "x") == ErrorCode.SUCCESS);
        Assert.True(new ErrorCode(0, ErrorCodeType.Logout, "x"));
        // A null ErrorCode counts as false and, in the next check, converts to the number -1
        // without an exception.
        Assert.False(none || ErrorCode.DEFAULT || none == ErrorCode.DEFAULT);
        Assert.Equal((-1, 1003), (none, ErrorCode.NET_PACK_NO_REPLY));
        Assert.Equal("[ErrorCode: Code=1000, Type=Tip, Info=网络产生波动，请稍后再试！, Desc=长连接已断开]", ErrorCode.NET_DISCONNECT.ToString());
    }
}
