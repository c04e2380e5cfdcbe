namespace GameClient;

// TODO(player): add readed, enabled, Notify, CanUse and UnlockTip for the avatars
/// <summary>An icon that can be chosen, as an avatar or for a guild.</summary>
public class HeadIconInfo(SpriteData icon, int id, ItemData? item)
{
    public readonly SpriteData Icon = icon;
    public readonly int ID = id;

    /// <summary>The item that grants the icon, if any.</summary>
    public readonly ItemData? item = item;
}
