namespace Engine;

/// <summary>A piece of an atlas page, or a loose picture, with margins that do not stretch.</summary>
public sealed class Sprite : Asset
{
    public Texture Texture { get; init; }

    /// <summary>Texture coordinates as lower left corner and size, with v pointing up.</summary>
    public Rect UV { get; init; }

    /// <summary>Size in design pixels.</summary>
    public Vector2 Size { get; init; }

    /// <summary>Margins in design pixels.</summary>
    public float Left { get; init; }
    public float Top { get; init; }
    public float Right { get; init; }
    public float Bottom { get; init; }
    public static Sprite Of(Texture texture) => new()
    {
        Texture = texture, Name = texture.Name, UV = new Rect(0, 0, 1, 1), Size = new Vector2(texture.Width, texture.Height),
    };

    /// <summary>Returns the atlas sprite of this name, or null.</summary>
    public static Sprite? Find(string name)
    {
        if (!SpriteIndex.Current.TryGetValue(name, out var sprite))
            return null;
        sprite.Texture.Prepare();
        return sprite;
    }
}
