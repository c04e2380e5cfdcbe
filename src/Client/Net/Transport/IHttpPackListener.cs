namespace ZorvPlugin.Pack.Http;

public interface IHttpPackListener
{
    void OnStartSend(List<PackItem> sendList);

    /// <summary>Called when a batch has been posted, whatever the outcome.</summary>
    void OnEndSend(List<PackItem> sendList);

    /// <summary>Called when an item fails. Return true to resend it with the next batch.</summary>
    bool OnErrorResponse(int index, PackItem pack);

    /// <summary>An item succeeded.</summary>
    void OnFinish(PackItem pack);
}
