namespace ZorvPlugin.Pack.Socket;

public interface IWebSocketPackListener
{
    void OnConnected();
    void OnClose();

    /// <summary>The server has signed the player out.</summary>
    void OnDisconnected(string info);

    /// <summary>Called at the end of each frame in which the server has answered or told something.</summary>
    void OnHeard() { }

    /// <summary>An item was queued to be sent.</summary>
    void OnRequest(PackItem pack);

    /// <summary>Called when an item has its result. Return true to keep it open, because it may be sent again.</summary>
    bool OnResponse(int index, PackItem pack);
}
