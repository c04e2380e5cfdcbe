/*
 * Checks PackItem, one request with its answer, without any server. Items are built by hand and
 * taken through the stages of their life: written to JSON and read back, given an answer that sets
 * RetCode and Msg, and finished by InvokeCallback. Errors logged on the way are fetched with
 * TakeError.
 */
using ZorvPlugin.Common;
using ZorvPlugin.Data.Json;
using ZorvPlugin.Pack;

namespace Tests;

public class PackItemTests : GameTest
{
    const string Unknown = "未知错误信息";
    static readonly string broken = ErrorCode.NET_MSG_ERROR.Info;

    /// <summary>
    /// Three forms are understood: [0, data], [code, [type, text, text]], which leaves Msg alone,
    /// and [code, type, text, text, data], which replaces it. The types seen here are 1 for Tip, 2
    /// for Notify and 4 for Logout. A text that is null or a number becomes the unknown-error text.
    /// Whatever has another shape ends as 1002 with Retry and no data.
    /// </summary>
    public static TheoryData<string?, int, ErrorCodeType, string, string?> Answers => new()
    {
        { "[0, [1, 2]]", 0, ErrorCodeType.Success, "成功", "[1,2]" },
        { "[0]", 1002, ErrorCodeType.Retry, broken, null },
        { "[0, null]", 1002, ErrorCodeType.Retry, broken, null },
        { "[305, [2, \"x\", \"y\"]]", 305, ErrorCodeType.Notify, "x", "[9]" },
        { "[305, [2, null, null]]", 305, ErrorCodeType.Notify, Unknown, "[9]" },
        { "[305, [2]]", 1002, ErrorCodeType.Retry, broken, null },
        { "[305, 4, \"x\", null, [7]]", 305, ErrorCodeType.Logout, "x", "[7]" },
        { "[305, 1, 5, \"y\", [7]]", 305, ErrorCodeType.Tip, Unknown, "[7]" },
        { "[305, 1, \"x\", \"y\"]", 1002, ErrorCodeType.Retry, broken, null },
        { "[305, \"1\", \"x\", \"y\", []]", 1002, ErrorCodeType.Retry, broken, null },
        { "{}", 1002, ErrorCodeType.Retry, broken, null },
        { "[0, [1", 1002, ErrorCodeType.Retry, broken, null },
        { null, 1002, ErrorCodeType.Retry, broken, null },
    };

    [Theory, MemberData(nameof(Answers))]
    public void Answers_are_read(string? answer, int code, ErrorCodeType type, string info, string? data)
    {
        // Msg starts as [9], so a row can tell whether the answer kept, replaced or removed it.
        var pack = new PackItem { Msg = [9] };
        pack.SetNetMsg(answer);
        Assert.Equal((code, type, info, data), (pack.RetCode.Code, pack.RetCode.Type, pack.RetCode.Info, pack.Msg?.ToString()));
        Assert.Equal(code == 0, pack.Success);
        Assert.NotNull(pack.Response);
    }

    [Fact]
    public void An_item_is_an_object_on_the_wire()
    {
        var pack = new PackItem { M = "Shop", A = "Buy" };
        // An item that hasn't been sent has the id -1, and missing parameters are written as null.
        Assert.Equal("""{"id":-1,"M":"Shop","A":"Buy","P":null}""", pack.ToJson().ToString());
        pack.P = [1, "x"];
        var sent = pack.ToJson();
        // ToJson has copied the parameters, so the later 2 doesn't get into what is sent.
        pack.P.Add(2);
        Assert.Equal("""{"id":-1,"M":"Shop","A":"Buy","P":[1,"x"]}""", sent.ToString());
        Assert.Equal((-1, "Buy", 2), (new PackItem(sent).id, new PackItem(sent).A, new PackItem(sent).P!.Count));
        // An item without an action can be written but not read back.
        Assert.ThrowsAny<JsonException>(() => new PackItem(new PackItem { M = "Shop" }.ToJson()));
    }

    [Fact]
    public void Callbacks_run_in_order_and_their_errors_become_the_result()
    {
        var done = new List<string>();
        var pack = new PackItem
        {
            M = "Shop", A = "Buy", RetCode = ErrorCode.SUCCESS,
            CallBack = pack => done.Add(PackItem.NowInvokingPack == pack ? "called" : "lost"),
            OnDone = success => done.Add(success.ToString()),
        };
        Assert.True(pack.InvokeCallback());
        Assert.Equal(["called", "True"], done);

        // The earlier callback stays and runs first. The new one then fails, because an array
        // isn't an object, and OnDone hears False.
        pack.CallBack += pack => pack.Msg!.AsObject();
        pack.Msg = [];
        Assert.False(pack.InvokeCallback());
        Assert.Equal(["called", "False"], done[2..]);
        // An error in reading JSON counts as a bad answer, 1002; other exceptions give 1004, as
        // below.
        Assert.Equal(1002, pack.RetCode.Code);
        Assert.Contains("[Shop.Buy] P=null Json exception!", TakeError());
        // Each failed callback logs two errors, and both have to be taken.
        TakeError();

        (pack.M, pack.A, pack.P, pack.CallBack) = ("System", "Login", ["secret"], _ => throw new InvalidOperationException());
        Assert.False(pack.InvokeCallback());
        Assert.Equal(1004, pack.RetCode.Code);
        // For System.Login the parameters are left out of the log, where "secret" would otherwise
        // show.
        Assert.Contains("[System.Login] P= Callback exception!", TakeError());
        TakeError();
        // Cleared even though the callback threw.
        Assert.Null(PackItem.NowInvokingPack);
    }
}
