namespace ZorvPlugin.Pack.Http;

public interface IHttpPackListener
{
    void OnStartSend(List<PackItem> sendList);

    /// <summary>Called when a batch has been posted, whatever the outcome.</summary>
    void OnEndSend(List<PackItem> sendList);

    /// <summary>An item failed. True sends it again with the next batch, false ends it.</summary>
    bool OnErrorResponse(int index, PackItem pack);

    /// <summary>An item succeeded.</summary>
    void OnFinish(PackItem pack);
}
