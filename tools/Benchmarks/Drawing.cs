using Raylib_cs;

namespace Benchmarks;

/// <summary>Draws what is on the screen through cameras and canvases, then the same pieces with plain calls of the library beneath.</summary>
static class Drawing
{
    readonly record struct Piece(Texture2D Texture, Raylib_cs.Rectangle From, Raylib_cs.Rectangle To, Raylib_cs.Color Color);

    public static IEnumerable<Row> Compare(string screen)
    {
        var pieces = Canvas.All.Where(canvas => canvas.Root.Camera is { IsEnabled: true }).SelectMany(Pieces).ToList();
        var bare = Raylib.LoadRenderTexture(App.Width, App.Height);
        var own = Program.Time(() => { Window.DrawPicture(); Finish(); }, 3, clock: () => ProcessorTime.OfProcess);
        var plain = Program.Time(() => DrawPlainly(bare, pieces), 3, clock: () => ProcessorTime.OfProcess);
        Raylib.UnloadRenderTexture(bare);
        yield return new($"drawing {screen}, {pieces.Count} pieces, beside plain calls", $"{own:0} / {plain:0} ms", "");
        yield return new("… ratio", $"{own / plain:0.00}", "1.5");
    }

    static void DrawPlainly(RenderTexture2D target, List<Piece> pieces)
    {
        Raylib.BeginTextureMode(target);
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Raylib.BeginBlendMode(BlendMode.AlphaPremultiply);
        foreach (var piece in pieces)
            Raylib.DrawTexturePro(piece.Texture, piece.From, piece.To, default, 0, piece.Color);
        Raylib.EndBlendMode();
        Raylib.EndTextureMode();
        Finish();
    }

    /// <summary>Reading a pixel back forces the GPU to finish.</summary>
    public static unsafe void Finish() => Raylib.MemFree(Rlgl.ReadScreenPixels(1, 1));

    static List<Piece> Pieces(Canvas canvas)
    {
        var pieces = new List<Piece>();
        foreach (var widget in canvas.Drawn)
        {
            var vertices = widget.Mesh.Vertices;
            var toWorld = widget.Place.LocalToWorld;
            for (var i = 0; i + 6 <= vertices.Count; i += 6)
            {
                var quad = vertices.GetRange(i, 6);
                if (widget.PageTexture(quad[0].Page) is not { } texture || quad.Max(v => v.Position.X) <= quad.Min(v => v.Position.X))
                    continue;
                var corners = quad.ConvertAll(vertex => canvas.Root.Camera!.WorldToScreen(toWorld.Point(vertex.Position)));
                var low = new Vector2(corners.Min(corner => corner.X), corners.Min(corner => corner.Y));
                var high = new Vector2(corners.Max(corner => corner.X), corners.Max(corner => corner.Y));
                var (uvLow, uvHigh) = (new Vector2(quad.Min(v => v.UV.X), quad.Min(v => v.UV.Y)), new Vector2(quad.Max(v => v.UV.X), quad.Max(v => v.UV.Y)));
                pieces.Add(new(
                    new() { Id = texture.Use(), Width = texture.Width, Height = texture.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 },
                    new(uvLow.X * texture.Width, uvLow.Y * texture.Height, (uvHigh.X - uvLow.X) * texture.Width, (uvHigh.Y - uvLow.Y) * texture.Height),
                    new(low.X, low.Y, high.X - low.X, high.Y - low.Y),
                    new(quad[0].Color.R, quad[0].Color.G, quad[0].Color.B, quad[0].Color.A)));
            }
        }

        return pieces;
    }
}
