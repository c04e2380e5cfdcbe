using System.Diagnostics.CodeAnalysis;

namespace ZorvPlugin.Common;

/// <summary>The result of a request or operation. It tests as true on success, and two results are equal if their codes are.</summary>
public sealed class ErrorCode
{
    const string Unknown = "未知错误信息";

    public ErrorCode(int code, ErrorCodeType type, string? info, string? desc = null)
    {
        Code = code;
        Type = type;
        Info = string.IsNullOrEmpty(info) ? Unknown : info;
        Desc = desc ?? info ?? "";
    }

    /// <summary>From the answer of a web service.</summary>
    public ErrorCode(int code, JObject error) : this(code, error["type"], error["info"], error["desc"]) { }

    /// <summary>From the answer of the game server.</summary>
    /// <exception cref="JIndexOutOfRangeException">The array has fewer than three items.</exception>
    public ErrorCode(int code, JArray error) : this(code, error[0], error[1], error[2]) { }

    ErrorCode(int code, JToken type, JToken info, JToken desc)
    {
        Code = code;
        Type = type.OptEnum(ErrorCodeType.Tip);
        Info = info.OptString(Unknown);
        Desc = desc.OptString(Info);
    }

    public int Code { get; }
    public ErrorCodeType Type { get; }

    /// <summary>The text shown to the player.</summary>
    public string Info { get; }

    /// <summary>The text written to the log.</summary>
    public string Desc { get; }

    /// <summary>The result of an operation that has not finished yet.</summary>
    public static ErrorCode DEFAULT => new(-1, ErrorCodeType.Tip, "默认错误");
    public static ErrorCode SUCCESS => new(0, ErrorCodeType.Success, "成功");
    public static ErrorCode NET_DISCONNECT => new(1000, ErrorCodeType.Tip, "网络产生波动，请稍后再试！", "长连接已断开");
    public static ErrorCode NET_CONNECT_ERROR => new(1001, ErrorCodeType.Retry, "网络访问异常，请检查网络连接是否正常！", "网络错误（超时、无响应、VPN等）");
    public static ErrorCode NET_MSG_ERROR => new(1002, ErrorCodeType.Retry, "通信数据异常，请稍后再试！", "服务器返回数据格式错误（加密等）");
    public static ErrorCode NET_PACK_NO_REPLY => new(1003, ErrorCodeType.Retry, "服务器繁忙，请稍后再试！", "数据包未响应");
    public static ErrorCode CALLBACK_EXCEPTION => new(1004, ErrorCodeType.Retry, "客户端发生异常，请稍后再试！", "客户端执行发生异常");

    public static implicit operator bool([NotNullWhen(true)] ErrorCode? error) => error?.Code == 0;
    public static implicit operator int(ErrorCode? error) => error?.Code ?? -1;

    public static bool operator ==(ErrorCode? a, ErrorCode? b) => a?.Code == b?.Code;
    public static bool operator !=(ErrorCode? a, ErrorCode? b) => !(a == b);

    public override bool Equals(object? other) => other is ErrorCode error && error.Code == Code;
    public override int GetHashCode() => Code;
    public override string ToString() => $"[ErrorCode: Code={Code}, Type={Type}, Info={Info}, Desc={Desc}]";
}
