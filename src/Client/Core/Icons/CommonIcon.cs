namespace GameClient;

/// <summary>An icon with its frame, such as an avatar, an emblem or an item.</summary>
public class CommonIcon
{
    public SpriteData Content;
    public SpriteData Frame;

    public CommonIcon(SpriteData content, SpriteData frame) => (Content, Frame) = (content, frame);
    public CommonIcon(CommonIcon icon) : this(icon.Content, icon.Frame) { }
}
