namespace GameUI;

/// <summary>For widgets that draw a sprite in shapes of their own.</summary>
public abstract class BaseImage : Widget
{
    Sprite? m_Sprite;

    public Sprite? sprite
    {
        get => m_Sprite;
        set
        {
            if (ReferenceEquals(m_Sprite, value))
                return;
            m_Sprite = value;
            MarkChanged();
        }
    }

    protected override Texture? PageTexture(int page) => m_Sprite ? m_Sprite.Texture : null;
}
