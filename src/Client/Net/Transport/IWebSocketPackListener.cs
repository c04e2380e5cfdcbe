namespace ZorvPlugin.Pack.Socket;

public interface IWebSocketPackListener
{
    void OnConnected();
    void OnClose();

    /// <summary>The server has signed the player out.</summary>
    void OnDisconnected(string info);

    /// <summary>An item was queued to be sent.</summary>
    void OnRequest(PackItem pack);

    /// <summary>An item has its result. True keeps its callbacks from running.</summary>
    bool OnResponse(int index, PackItem pack);
}
