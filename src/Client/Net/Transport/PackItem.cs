namespace ZorvPlugin.Pack;

/// <summary>
/// A request to the game server with its answer, or a push from the server. The same object is sent again
/// after a failure.
/// </summary>
public class PackItem
{
    /// <summary>The item whose callbacks or push handler are running.</summary>
    public static PackItem? NowInvokingPack;

    /// <summary>-1 until it is first sent.</summary>
    public int id = -1;

    /// <summary>The server's module, the action in it and the arguments.</summary>
    public string M = "", A = "";
    public JArray? P;

    /// <summary>Runs on success and on failure.</summary>
    public Action<PackItem>? CallBack;

    /// <summary>Runs after <see cref="CallBack"/>, with <see cref="Success"/>.</summary>
    public Action<bool>? OnDone;

    /// <summary>Who waits for the result. Once it is destroyed, <see cref="OnDone"/> does not run.</summary>
    public Component? Owner;

    /// <summary>Holds the request back until <c>AddAllWait</c> releases it.</summary>
    public bool NotAutoSend;

    /// <summary>Whether to show neither the waiting sign nor errors.</summary>
    public bool NotShowWating;

    /// <summary>Whether the waiting sign stays until its answer.</summary>
    internal bool HasWaiting;

    /// <summary>
    /// For a silent request that brings the server or the player something they are owed. When the line breaks it goes out again on the
    /// next one, and the player is asked before it counts as lost.
    /// </summary>
    public bool MustArrive;

    /// <summary>For what only the present line needs: the next one sees to it anew.</summary>
    internal bool EndsWithLine;

    /// <summary>When it was last queued or sent, in real seconds.</summary>
    public float StartTime;
    public int SendTimes;

    /// <summary>The raw reply.</summary>
    public JArray? Response;
    public ErrorCode RetCode = ErrorCode.DEFAULT;

    /// <summary>The data in the answer.</summary>
    public JArray? Msg;

    public PackItem() { }

    /// <exception cref="JsonException">It lacks the module, the action or the arguments.</exception>
    public PackItem(JObject message)
    {
        id = message["id"].OptInt(0);
        M = message["M"].AsString();
        A = message["A"].AsString();
        P = message["P"].AsArray();
        P.IsMessage = true;
    }

    /// <summary>How it ended; callbacks can tell a refusal from a loss by it.</summary>
    public PackResult Result { get; internal set; }

    public bool Success => RetCode;
    internal bool IsLost => RetCode.Type == ErrorCodeType.Retry;

    /// <summary>Whether the player decides what becomes of it when it has no answer.</summary>
    internal bool AsksAfterLoss => !NotShowWating || MustArrive;

    /// <summary>The arguments for the log, without those that hold the player's token.</summary>
    internal string LoggedArguments => (M, A) is ("System", "Login" or "ReConnect") ? "" : P?.ToString() ?? "null";

    public JObject ToJson() => new() { ["id"] = id, ["M"] = M, ["A"] = A, ["P"] = P == null ? null : new JArray(P) };

    public void SetNetMsg(string? text) => SetNetMsg(JArray.OptParse(text));

    /// <summary>[0, data], [code, [type, info, desc]] or [code, type, info, desc, data].</summary>
    public void SetNetMsg(JArray? netMsg)
    {
        Response = netMsg;
        try
        {
            Decode(netMsg ?? throw new JsonException("There is no answer"));
        }
        catch (JsonException)
        {
            RetCode = ErrorCode.NET_MSG_ERROR;
            Msg = null;
        }
    }

    void Decode(JArray answer)
    {
        var code = answer[0].AsInt();
        if (code == ErrorCode.SUCCESS.Code)
        {
            RetCode = ErrorCode.SUCCESS;
            Msg = answer[1].AsArray();
        }
        else if (answer[1] is JArray error)
            RetCode = new(code, error);
        else
        {
            RetCode = new(code, answer[1].AsEnum<ErrorCodeType>(), answer[2].GetString(), answer[3].GetString());
            Msg = answer[4].AsArray();
        }
        Msg?.IsMessage = true;
    }

    /// <summary>
    /// Returns false when a callback threw. The exception is logged and sets <see cref="RetCode"/>; to the callbacks that follow, the request
    /// has failed.
    /// </summary>
    public bool InvokeCallback()
    {
        NowInvokingPack = this;
        Result = Success ? PackResult.Done : IsLost ? PackResult.Lost : PackResult.Refused;
        var isFine = true;
        foreach (var callback in Delegate.EnumerateInvocationList(CallBack))
            isFine &= Try(() => callback(this));
        if (ReferenceEquals(Owner, null) || Owner)
            isFine &= Try(() => OnDone?.Invoke(Success));
        NowInvokingPack = null;
        return isFine;
    }

    bool Try(Action callback)
    {
        try
        {
            callback();
            return true;
        }
        catch (Exception e)
        {
            var misread = e is JsonException;
            RetCode = misread ? ErrorCode.NET_MSG_ERROR : ErrorCode.CALLBACK_EXCEPTION;
            Log.Error($"[PackItem] Pack({id})[{M}.{A}] P={LoggedArguments} {(misread ? "Json" : "Callback")} exception!\nResponse={Response}");
            Log.Exception(e);
            return false;
        }
    }
}
