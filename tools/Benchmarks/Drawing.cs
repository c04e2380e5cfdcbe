using Raylib_cs;

namespace Benchmarks;

/// <summary>Draws a screen through cameras and canvases, then the same pieces of the same pictures with plain calls of the library beneath.</summary>
sealed class Drawing : IBenchmark
{
    public bool NeedsWindow => true;

    readonly record struct Piece(Texture2D Texture, Raylib_cs.Rectangle From, Raylib_cs.Rectangle To, Raylib_cs.Color Color);

    public IEnumerable<Row> Run()
    {
        var canvas = SteadyFrame.Widgets(300);
        GameLoop.RunFrame(1 / 60f);
        var target = new RenderTexture(App.Width, App.Height);
        canvas.Camera!.Target = target;
        canvas.Camera.Draw();

        var pieces = Pieces(canvas);
        var bare = Raylib.LoadRenderTexture(App.Width, App.Height);
        var own = Program.Time(() => { canvas.Camera.Draw(); Finish(); }, 20);
        var plain = Program.Time(() => DrawPlainly(bare, pieces), 20);
        yield return new($"drawing it, {pieces.Count} pieces: beside plain calls", $"{own:0.00} / {plain:0.00} ms", "");
        yield return new("drawing it: ratio", $"{own / plain:0.00}", "1.5");
        yield return new("drawing it: allocated", $"{Program.Bytes(canvas.Camera.Draw)} bytes", "0 bytes");
        Raylib.UnloadRenderTexture(bare);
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

    /// <summary>Waits until the pixels are there, by asking for them.</summary>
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
                var (low, high) = (toWorld.Point(new(quad.Min(v => v.Position.X), quad.Min(v => v.Position.Y))), toWorld.Point(new(quad.Max(v => v.Position.X), quad.Max(v => v.Position.Y))));
                var (uvLow, uvHigh) = (new Vector2(quad.Min(v => v.UV.X), quad.Min(v => v.UV.Y)), new Vector2(quad.Max(v => v.UV.X), quad.Max(v => v.UV.Y)));
                pieces.Add(new(
                    new() { Id = texture.Use(), Width = texture.Width, Height = texture.Height, Mipmaps = 1, Format = PixelFormat.UncompressedR8G8B8A8 },
                    new(uvLow.X * texture.Width, uvLow.Y * texture.Height, (uvHigh.X - uvLow.X) * texture.Width, (uvHigh.Y - uvLow.Y) * texture.Height),
                    new(App.Width / 2 + low.X / Canvas.Unit, App.Height / 2 + low.Y / Canvas.Unit, (high.X - low.X) / Canvas.Unit, (high.Y - low.Y) / Canvas.Unit),
                    new(quad[0].Color.R, quad[0].Color.G, quad[0].Color.B, quad[0].Color.A)));
            }
        }

        return pieces;
    }
}
