namespace Engine;

/// <summary>A picture on the graphics card; without a window only its size is known.</summary>
public class Texture : Asset
{
    public Texture(int width, int height, ReadOnlySpan<Color32> pixels, bool smooth = true) => throw new NotImplementedException();

    /// <summary>From the bytes of an image file; none when they are no image.</summary>
    public static Texture? Decode(byte[] file) => throw new NotImplementedException();

    public int Width { get; protected set; }
    public int Height { get; protected set; }

    /// <summary>Whether it repeats outside 0 to 1.</summary>
    public bool Repeats { get; set; }
    public void Write(Rect area, ReadOnlySpan<Color32> pixels) => throw new NotImplementedException();
}
