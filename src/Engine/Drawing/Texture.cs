using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// A picture on the graphics card; without a window only its size is known. Pixels are premultiplied with their alpha and
/// count from the lower left, as texture coordinates do.
/// </summary>
public class Texture : Asset
{
    const int LargePixels = 256 * 256;

    /// <summary>When the large pictures have this many pixels together, further ones are decoded only when they are drawn.</summary>
    const long MostPrepared = 1 << 26;
    const double IdleSeconds = 15, SweepSeconds = 2;

    /// <summary>Large textures whose pixels are in memory and can be read from their file again.</summary>
    static readonly List<Texture> loaded = [];

    /// <summary>Resident textures that are not on the graphics card yet.</summary>
    static readonly Queue<Texture> ahead = [];
    static double sweptAt;

    readonly Func<byte[]?>? read;
    double usedAt;
    Task<Picture?>? decoding;
    Picture? picture;
    bool hasLevels, isResident;
    CardHandle handle;

    /// <summary>The settings that the graphics card knows.</summary>
    (bool Smooth, bool Repeats, bool Shrinks)? set;

    /// <summary>Without pixels it starts transparent.</summary>
    public Texture(int width, int height, ReadOnlySpan<Color32> pixels, bool smooth = true)
    {
        (Width, Height, Smooth) = (width, height, smooth);
        if (!pixels.IsEmpty)
            picture = new Picture(width, height, pixels[..(width * height)].ToArray());
    }

    Texture((int Width, int Height) size, Func<byte[]?> read)
    {
        (Width, Height) = size;
        this.read = read;
    }

    /// <summary>Returns null if the bytes are not an image.</summary>
    public static Texture? Decode(byte[] file)
    {
        if (Picture.SizeOf(file) is not { } size)
            return null;
        var texture = new Texture(size, () => file);
        if (loaded.Sum(other => (long)other.Width * other.Height) < MostPrepared)
            texture.Prepare();
        return texture;
    }

    /// <summary>The image file is read when the texture is first used.</summary>
    internal static Texture? Open(string file) =>
        Picture.SizeOf(file) is { } size ? new Texture(size, () => File.Exists(file) ? File.ReadAllBytes(file) : null) { Name = Path.GetFileNameWithoutExtension(file) } : null;

    public int Width { get; protected set; }
    public int Height { get; protected set; }

    /// <summary>Whether it repeats outside 0 to 1.</summary>
    public bool Repeats { get; set; }

    /// <summary>Whether the texture is filtered when enlarged.</summary>
    public bool Smooth { get; set; } = true;

    /// <summary>Replaces a part, <paramref name="area"/> in pixels from the lower left.</summary>
    public void Write(Rect area, ReadOnlySpan<Color32> pixels)
    {
        var (x, y, width, height) = ((int)area.X, (int)area.Y, (int)area.Width, (int)area.Height);
        if (x < 0 || y < 0 || x + width > Width || y + height > Height || pixels.Length < width * height)
            throw new ArgumentOutOfRangeException(nameof(area), $"{area} with {pixels.Length} pixels does not fit a texture of {Width} × {Height}");
        if (handle != 0)
        {
            Gl.BindTexture(TextureTarget.Texture2D, handle);
            Gl.TexSubImage2D(TextureTarget.Texture2D, 0, x, y, (uint)width, (uint)height, PixelFormat.Rgba, PixelType.UnsignedByte, pixels);
            return;
        }
        picture ??= new Picture(Width, Height, new Color32[Width * Height]);
        for (var row = 0; row < height; row++)
            pixels.Slice(row * width, width).CopyTo(picture.Pixels.AsSpan((y + row) * Width + x));
    }

    /// <summary>Starts decoding the file in the background, so that it is ready when drawn.</summary>
    internal void Prepare()
    {
        if (!Window.IsOpen || handle != 0 || picture is not null || read is null || decoding is not null)
            return;
        usedAt = Time.RealNow;
        if (Width * Height >= LargePixels && !isResident)
            loaded.Add(this);
        decoding = DecodeInBackground(read, Window.Shrinks);
    }

    static Task<Picture?> DecodeInBackground(Func<byte[]?> read, bool withLevels) =>
        Task.Run(() => read() is { } file ? Picture.Decode(file, withLevels) : null);

    /// <summary>Binds the texture for drawing, uploads its pixels on first use and returns its GPU handle.</summary>
    internal uint Use()
    {
        usedAt = Time.RealNow;
        if (handle == 0)
            Upload();
        else
            Gl.BindTexture(TextureTarget.Texture2D, handle);
        if (set != (Smooth, Repeats, Window.Shrinks))
            SetParameters();
        return handle;
    }

    /// <summary>Frees the pixels now instead of when the garbage collector finds them. A texture with a file reads it again.</summary>
    public virtual void Release()
    {
        Forgotten.Add(handle, texture => Gl.DeleteTexture(texture));
        handle = 0;
        decoding = null;
    }

    /// <summary>Loads the texture before anything asks for it, and never frees it.</summary>
    internal void MakeResident()
    {
        isResident = true;
        ahead.Enqueue(this);
    }

    /// <summary>Takes the resident textures one at a time, so that no frame waits for a file.</summary>
    internal static void LoadAhead()
    {
        if (!ahead.TryPeek(out var next))
            return;
        next.Prepare();
        if (next.decoding is { IsCompleted: false })
            return;
        next.Use();
        ahead.Dequeue();
    }

    /// <summary>Frees the large pictures that have not been drawn for a while.</summary>
    internal static void FreeIdle()
    {
        if (Math.Abs(Time.RealNow - sweptAt) < SweepSeconds)
            return;
        sweptAt = Time.RealNow;
        for (var i = loaded.Count - 1; i >= 0; i--)
        {
            if (Math.Abs(Time.RealNow - loaded[i].usedAt) < IdleSeconds)
                continue;
            loaded[i].Release();
            loaded.RemoveAt(i);
        }
    }

    /// <summary>Makes room on the graphics card for pixels that will be drawn there. Returns false if the card has the texture already.</summary>
    private protected bool Reserve()
    {
        if (handle != 0)
            return false;
        Upload(new Picture(Width, Height, []));
        return true;
    }

    void Upload()
    {
        Prepare();
        var source = picture ?? decoding?.Result ?? new Picture(Width, Height, new Color32[Width * Height]);
        Upload(source);
        if (decoding?.Result == source)
            Picture.Pool.Return(source.Pixels);
        (picture, decoding) = (null, null);
    }

    void Upload(Picture source)
    {
        handle = Gl.GenTexture();
        Gl.BindTexture(TextureTarget.Texture2D, handle);
        var (width, height, start) = (source.Width, source.Height, 0);
        for (var level = 0; level < source.Levels; level++)
        {
            Gl.TexImage2D<Color32>(
                TextureTarget.Texture2D, level, InternalFormat.Rgba8, (uint)width, (uint)height, 0, PixelFormat.Rgba, PixelType.UnsignedByte, source.Pixels.AsSpan(start));
            start += width * height;
            (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
        }
        (set, hasLevels) = (null, source.Levels > 1);
    }

    void SetParameters()
    {
        set = (Smooth, Repeats, Window.Shrinks);
        if (read is not null && Window.Shrinks && !hasLevels)
        {
            Gl.GenerateMipmap(TextureTarget.Texture2D);
            hasLevels = true;
        }
        var wrap = (int)(Repeats ? TextureWrapMode.Repeat : TextureWrapMode.ClampToEdge);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapS, wrap);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureWrapT, wrap);
        var filter = (int)(Smooth ? TextureMagFilter.Linear : TextureMagFilter.Nearest);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMagFilter, filter);
        Gl.TexParameter(TextureTarget.Texture2D, TextureParameterName.TextureMinFilter, hasLevels && Window.Shrinks ? (int)TextureMinFilter.LinearMipmapNearest : filter);
    }

    ~Texture() => Forgotten.Add(handle, texture => Gl.DeleteTexture(texture));
}
