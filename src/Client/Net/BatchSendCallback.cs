namespace ZorvPlugin.Pack;

/// <summary>Tells once when several items have their results: true when all succeeded.</summary>
public class BatchSendCallback(Action<bool>? onDone)
{
    int total, count;
    bool success = true;

    public Action<bool>? OnDone = onDone;

    /// <summary>Its own callback still runs first.</summary>
    public void AddPack(PackItem pack)
    {
        pack.CallBack += PackCallback;
        total++;
    }

    public void PackCallback(PackItem pack)
    {
        success &= pack.Success;
        if (++count >= total)
            OnDone?.Invoke(success);
    }
}
