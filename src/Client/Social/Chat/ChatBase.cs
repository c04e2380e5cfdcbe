namespace GameUI;

/// <summary>The page of a chat channel. The chat input sends through the page that was shown last.</summary>
public class ChatBase : Component
{
    /// <param name="OnDone">Gets the success flag.</param>
    public virtual void SendMsg(ChatMsg msg, Action<bool>? OnDone) { }

    public virtual void SendMsg(string msg) { }
}
