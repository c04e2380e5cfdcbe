namespace GameClient;

/// <summary>An order that the game server has issued and that waits for its payment.</summary>
public class PayOrderReq(PayOrderData data, string cpOrderID, int count, float price, JObject? ext)
{
    public readonly PayOrderData Data = data;

    /// <summary>The game server's number of the order.</summary>
    public readonly string CpOrderID = cpOrderID;
    public readonly int Count = count;
    public readonly float Price = price;

    /// <summary>Data from the server that the platform gets unchanged.</summary>
    public readonly JObject Ext = ext ?? new();
    public readonly long CreateTime = Client.System.NowTimeStamp;

    public bool HasBack { get; private set; }
    public bool IsSuccess { get; private set; }
    public Action<bool>? Callback { get; set; }

    public void SetResult(bool isSuccess)
    {
        HasBack = true;
        IsSuccess = isSuccess;
    }

    public void InvokeCallback() => Callback?.Invoke(IsSuccess);
}
