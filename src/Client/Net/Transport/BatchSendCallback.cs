namespace ZorvPlugin.Pack;

/// <summary>Calls back once when several requests have their results, with true when all succeeded.</summary>
public class BatchSendCallback(Action<bool>? onDone)
{
    int total, count;
    bool success = true;

    public Action<bool>? OnDone = onDone;

    /// <summary>Adds a request to the batch. The request's own callback still runs first.</summary>
    public void AddPack(PackItem pack)
    {
        pack.CallBack += PackCallback;
        total++;
    }

    public void PackCallback(PackItem pack)
    {
        pack.CallBack -= PackCallback; // The callbacks of a request can run again when one of them has failed.
        success &= pack.Success;
        if (++count >= total)
            OnDone?.Invoke(success);
    }
}
