namespace GameClient;

/// <summary>A picture that the player can choose: an avatar, a frame, a title or a guild's icon.</summary>
public class HeadIconInfo(SpriteData icon, int id, ItemData? item)
{
    public readonly SpriteData Icon = icon;
    public readonly int ID = id;

    /// <summary>The item that grants the picture, if any.</summary>
    public readonly ItemData? item = item;

    public virtual bool CanUse() => true;

    /// <summary>Tells how to get it.</summary>
    public virtual string UnlockTip() => "";
}
