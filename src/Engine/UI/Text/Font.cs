namespace Engine;

/// <summary>A typeface by its name: "sans", "serif", or one of the system's.</summary>
public sealed class Font : Asset
{
    public static Font Default => throw new NotImplementedException();
    public static Font? Find(string name) => throw new NotImplementedException();

    /// <summary>Draws characters ahead of their use.</summary>
    public void Request(string characters, int size, FontStyle style = FontStyle.Normal) => throw new NotImplementedException();
    public bool TryGetGlyph(int character, int size, FontStyle style, out Glyph glyph) => throw new NotImplementedException();

    /// <summary>Glyph textures were made anew: corners asked for earlier no longer hold.</summary>
    public static event Action<Font>? Rebuilt;
}
