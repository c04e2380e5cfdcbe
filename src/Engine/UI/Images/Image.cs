namespace Engine;

/// <summary>A sprite, or a plain colour if it has never had one.</summary>
public class Image : Widget
{
    /// <summary>A piece of one side: where it lies in the rectangle and in the texture.</summary>
    readonly record struct Piece(float From, float To, float UVFrom, float UVTo);

    const int MostTiles = 64;

    /// <summary>Corners of a round picture, and the width of its soft edge in canvas pixels.</summary>
    const int RoundCorners = 32;
    const float SoftEdge = 1.5f;

    Sprite? sprite;
    ImageMode mode = ImageMode.Auto;
    FillMode fillMode = FillMode.LeftToRight;
    float fillAmount = 1;
    bool round, keepAspect, isMissing;

    /// <summary>Who sets it to null has found no picture, and then nothing is shown.</summary>
    public Sprite? Sprite
    {
        get => sprite;
        set
        {
            Change(ref isMissing, value is null);
            Change(ref sprite, value);
        }
    }

    public ImageMode Mode { get => mode; set => Change(ref mode, value); }
    public FillMode FillMode { get => fillMode; set => Change(ref fillMode, value); }

    /// <summary>The visible part in <see cref="ImageMode.Filled"/>, 0 to 1.</summary>
    [TemplateName("fill")]
    public float FillAmount
    {
        get => fillAmount;
        set
        {
            if (!float.IsNaN(value))
                Change(ref fillAmount, Maths.Clamp01(value));
        }
    }

    /// <summary>Cuts the picture to a circle, for portraits.</summary>
    public bool Round { get => round; set => Change(ref round, value); }

    /// <summary>Keeps the sprite's proportions inside the rectangle.</summary>
    public bool KeepAspect { get => keepAspect; set => Change(ref keepAspect, value); }

    /// <summary>Resizes the rectangle to the sprite's size.</summary>
    public void UseSpriteSize()
    {
        if (sprite)
            Rect.Size = sprite.Size;
    }

    protected internal override Texture? PageTexture(int page) => sprite ? sprite.Texture : null;

    protected internal override void Fill(WidgetMesh mesh)
    {
        var area = keepAspect && sprite ? Fit(sprite.Size, Rect.Area) : Rect.Area;
        var uv = sprite ? sprite.UV : new Rect(0, 0, 1, 1);
        var shown = mode == ImageMode.Filled ? fillAmount : 1;
        if (isMissing || shown <= 0 || area.Width <= 0 || area.Height <= 0)
            return;

        if (round)
            FillRound(mesh, area, uv, shown);
        else if (mode == ImageMode.Filled && fillMode == FillMode.Circle && shown < 1)
            FillSector(mesh, area, uv, shown);
        else
            FillPieces(mesh, area, uv, shown);
    }

    void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkChanged();
    }

    static Rect Fit(Vector2 size, Rect area)
    {
        if (size.X <= 0 || size.Y <= 0)
            return area;
        var scale = Math.Min(area.Width / size.X, area.Height / size.Y);
        var fitted = size * scale;
        return new Rect(area.Center.X - fitted.X / 2, area.Center.Y - fitted.Y / 2, fitted.X, fitted.Y);
    }

    /// <summary>
    /// Builds plain, sliced, tiled and linearly filled images by cutting both axes into pieces and adding a quad for each pair.
    /// </summary>
    void FillPieces(WidgetMesh mesh, Rect area, Rect uv, float shown)
    {
        Span<Piece> across = stackalloc Piece[MostTiles + 2], up = stackalloc Piece[MostTiles + 2];
        var margins = sprite && mode is not ImageMode.Plain ? sprite : null;
        var tiled = sprite && mode == ImageMode.Tiled ? sprite : null;

        // For sprites with margins on only two sides, such as buttons and bars, the ends scale with the thickness.
        var isBar = margins is { Top: 0, Bottom: 0 };
        var isPost = margins is { Left: 0, Right: 0 };
        var columns = Cut(across, area.X, area.Width, uv.X, uv.Width, margins?.Left ?? 0, margins?.Right ?? 0, sprite?.Size.X ?? 0, isBar ? area.Height / margins!.Size.Y : 1, tiled is not null, isBar);
        var rows = Cut(up, area.Y, area.Height, uv.Y, uv.Height, margins?.Bottom ?? 0, margins?.Top ?? 0, sprite?.Size.Y ?? 0, isPost ? area.Width / margins!.Size.X : 1, tiled is not null, isPost);

        if (shown < 1)
        {
            if (fillMode is FillMode.LeftToRight or FillMode.RightToLeft)
                columns = Keep(across[..columns], area.X, area.Width, shown, fillMode == FillMode.RightToLeft);
            else
                rows = Keep(up[..rows], area.Y, area.Height, shown, fillMode == FillMode.TopToBottom);
        }

        Color32 color = Color;
        foreach (var y in up[..rows])
            foreach (var x in across[..columns])
                mesh.AddQuad(
                    new Rect(x.From, y.From, x.To - x.From, y.To - y.From),
                    new Rect(x.UVFrom, y.UVFrom, x.UVTo - x.UVFrom, y.UVTo - y.UVFrom), color);
    }

    /// <summary>Cuts one axis into its margins and the middle. The margins shrink if there is no room.</summary>
    /// <param name="isEven">The middle between two margins is the same everywhere. A short one then shows a part of it, since squeezing would blur its edges.</param>
    static int Cut(
        Span<Piece> pieces, float start, float length, float uvStart, float uvLength, float first, float last, float size, float growth, bool tiled, bool isEven)
    {
        if (size <= 0)
        {
            pieces[0] = new Piece(start, start + length, uvStart, uvStart + uvLength);
            return 1;
        }

        var count = 0;
        var scale = (first + last) * growth > length ? length / (first + last) : growth;
        float from = start + first * scale, to = start + length - last * scale;
        float uvFrom = uvStart + uvLength * first / size, uvTo = uvStart + uvLength * (size - last) / size;
        if (first > 0)
            pieces[count++] = new Piece(start, from, uvStart, uvFrom);
        if (to - from > 1e-3f)
        {
            var tile = size - first - last;
            float middleFrom = uvFrom, middleTo = uvTo;
            if (isEven && first + last > 0 && !tiled && to - from < tile * scale)
            {
                var spare = (uvTo - uvFrom) * (1 - (to - from) / (tile * scale)) / 2;
                middleFrom += spare;
                middleTo -= spare;
            }
            if (!tiled || tile <= 0)
                tile = to - from;
            tile = Math.Max(tile, (to - from) / MostTiles);
            while (to - from > 1e-3f)
            {
                var end = Math.Min(from + tile, to);
                if (to - end < 1e-3f)
                    end = to;
                var part = Math.Min((end - from) / tile, 1);
                pieces[count++] = new Piece(from, end, middleFrom, middleFrom + (middleTo - middleFrom) * part);
                from = end;
            }
        }
        if (last > 0)
            pieces[count++] = new Piece(to, start + length, uvTo, uvStart + uvLength);
        return count;
    }

    /// <summary>Trims the pieces to the filled fraction and returns how many are left.</summary>
    static int Keep(Span<Piece> pieces, float start, float length, float shown, bool fromEnd)
    {
        var low = fromEnd ? start + length * (1 - shown) : start;
        var high = fromEnd ? start + length : start + length * shown;
        var count = 0;
        foreach (var piece in pieces)
        {
            float from = Math.Max(piece.From, low), to = Math.Min(piece.To, high);
            if (from >= to)
                continue;
            var scale = (piece.UVTo - piece.UVFrom) / (piece.To - piece.From);
            pieces[count++] = new Piece(from, to, piece.UVFrom + (from - piece.From) * scale, piece.UVTo - (piece.To - to) * scale);
        }
        return count;
    }

    /// <summary>A rectangle of which a sector is shown, clockwise from the top.</summary>
    void FillSector(WidgetMesh mesh, Rect area, Rect uv, float shown)
    {
        // Eighths of a turn: the top is 0, the corners are 1, 3, 5 and 7.
        var end = shown * 8;
        var last = Border(0);
        for (var corner = 1; ; corner += 2)
        {
            var next = Border(Math.Min(corner, end));
            AddTriangle(mesh, area, uv, area.Center, last, next, Color);
            last = next;
            if (corner >= end)
                return;
        }

        Vector2 Border(float eighths)
        {
            var angle = eighths * MathF.PI / 4;
            float x = MathF.Sin(angle), y = MathF.Cos(angle);
            var reach = .5f / Math.Max(MathF.Abs(x), MathF.Abs(y));
            return area.Center + new Vector2(x * reach * area.Width, y * reach * area.Height);
        }
    }

    /// <summary>The largest circle inside the rectangle, with a soft edge.</summary>
    void FillRound(WidgetMesh mesh, Rect area, Rect uv, float shown)
    {
        var side = Math.Min(area.Width, area.Height);
        float inner = Math.Max(side / 2 - SoftEdge, 0), outer = side / 2;
        var clear = Color.WithAlpha(0);
        var turn = fillMode == FillMode.Circle ? shown : 1;
        var direction = Vector2.Up;
        for (var i = 1; i <= RoundCorners; i++)
        {
            var angle = 2 * MathF.PI * turn * i / RoundCorners;
            var next = new Vector2(MathF.Sin(angle), MathF.Cos(angle));
            Vector2 a = area.Center + direction * inner, b = area.Center + next * inner;
            Vector2 c = area.Center + next * outer, d = area.Center + direction * outer;
            AddTriangle(mesh, area, uv, area.Center, a, b, Color);
            mesh.Add(Corner(area, uv, a, Color));
            mesh.Add(Corner(area, uv, d, clear));
            mesh.Add(Corner(area, uv, c, clear));
            mesh.Add(Corner(area, uv, c, clear));
            mesh.Add(Corner(area, uv, b, Color));
            mesh.Add(Corner(area, uv, a, Color));
            direction = next;
        }
    }

    static void AddTriangle(WidgetMesh mesh, Rect area, Rect uv, Vector2 a, Vector2 b, Vector2 c, Color32 color)
    {
        mesh.Add(Corner(area, uv, a, color));
        mesh.Add(Corner(area, uv, b, color));
        mesh.Add(Corner(area, uv, c, color));
    }

    static Vertex Corner(Rect area, Rect uv, Vector2 at, Color32 color) => new()
    {
        Position = at,
        UV = new Vector2(uv.X + (at.X - area.X) / area.Width * uv.Width, uv.Y + (at.Y - area.Y) / area.Height * uv.Height),
        Color = color,
    };
}
