namespace GameClient;

/// <summary>An icon in its frame: an avatar, an emblem, a thing.</summary>
public class CommonIcon
{
    public SpriteData Content;
    public SpriteData Frame;

    public CommonIcon(SpriteData content, SpriteData frame) => (Content, Frame) = (content, frame);
    public CommonIcon(CommonIcon icon) : this(icon.Content, icon.Frame) { }
}
