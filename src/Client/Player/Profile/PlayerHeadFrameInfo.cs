namespace GameClient;

/// <summary>A frame around the avatar. Everybody has the default one; items grant the others.</summary>
public sealed class PlayerHeadFrameInfo : ProfileEntry
{
    public PlayerHeadFrameInfo(int iconID) : base(Client.Icon[iconID], iconID, null) { }
    public PlayerHeadFrameInfo(ItemData item) : base(item.Icon.Content, item.ID, item) { }
}
