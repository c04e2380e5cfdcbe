namespace GameClient;

/// <summary>An icon with a caption and a count, ready to be shown.</summary>
public sealed class CommonIconData(SpriteData sprFrame, SpriteData sprIcon, string name, int amount)
{
    public readonly SpriteData sprFrame = sprFrame;
    public readonly SpriteData sprIcon = sprIcon;
    public readonly string Name = name;
    public readonly int Amount = amount;
}
