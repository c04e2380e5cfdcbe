namespace GameClient;

/// <summary>The icon of an item, perhaps with a mark in its corner and a number.</summary>
public class ItemIcon : CommonIcon
{
    public SpriteData? Mark;

    /// <summary>Whether the picture is a cut-out.</summary>
    public bool IsClip;
    public int? Amount;

    public ItemIcon(SpriteData content, SpriteData frame, bool isClip) : base(content, frame) => IsClip = isClip;
    public ItemIcon(ItemIcon icon) : base(icon) => (Mark, IsClip, Amount) = (icon.Mark, icon.IsClip, icon.Amount);
}
