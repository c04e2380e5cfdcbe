/*
 * Compares the engine's own drawing of the current screen with a bare loop over the same quads.
 * Compare first gathers the quads through Pieces, then times Window.DrawPicture and DrawPlainly
 * with the same clock of processor time, and reports both and their ratio. Both timed actions end
 * in Finish, so that work still queued on the GPU is not left out.
 */
using Silk.NET.OpenGL;
using static Engine.Driver;

namespace Benchmarks;

/// <summary>Draws what is on the screen through cameras and canvases, then the same pieces with a plain call for each.</summary>
static class Drawing
{
    readonly record struct Piece(Engine.Texture Texture, Vertex[] Corners);

    public static IEnumerable<Row> Compare(string screen)
    {
        // The list is filled before either timing, so gathering the pieces counts for neither
        // side.
        var pieces = Canvas.All.Where(canvas => canvas.Root.Camera is { IsEnabled: true }).SelectMany(Pieces).ToList();
        var own = Program.Time(() => { Window.DrawPicture(); Finish(); }, 3, clock: () => ProcessorTime.OfProcess);
        var bare = new RenderTexture(App.Width, App.Height);
        var plain = Program.Time(() => DrawPlainly(Target.Of(bare), pieces), 3, clock: () => ProcessorTime.OfProcess);
        bare.Release();
        yield return new($"drawing {screen}, {pieces.Count} pieces, beside plain calls", $"{own:0} / {plain:0} ms", "");
        yield return new("… ratio", $"{own / plain:0.00}", "1.5");
    }

    static void DrawPlainly(in Target target, List<Piece> pieces)
    {
        target.Clear(ClearMode.Color, Color.Black);
        Batch.Use(Depth.Ignored);
        var shader = Material.Default.Shader;
        shader.Use();
        shader.SetMatrix(Matrix.Orthographic(0, App.Width, 0, App.Height, -1, 1));
        shader.SetColor(Color.White);
        var (array, buffer) = Batch.MakeArray();
        // One buffer holds the corners of all pieces in drawing order, six for each, so piece 2
        // starts at vertex 12.
        Gl.BufferData<Vertex>(BufferTargetARB.ArrayBuffer, pieces.SelectMany(piece => piece.Corners).ToArray(), BufferUsageARB.StreamDraw);
        for (var i = 0; i < pieces.Count; i++)
        {
            pieces[i].Texture.Use();
            Gl.DrawArrays(PrimitiveType.Triangles, i * 6, 6);
        }
        Gl.DeleteVertexArray(array);
        Gl.DeleteBuffer(buffer);
        Finish();
    }

    /// <summary>Reading a pixel back forces the GPU to finish.</summary>
    public static void Finish() => Gl.ReadPixels<Color32>(0, 0, 1, 1, PixelFormat.Rgba, PixelType.UnsignedByte);

    /// <summary>
    /// Takes two triangles at a time. Incomplete groups, quads without a texture and quads of no
    /// width are dropped. Corners are moved to screen positions here, which is why DrawPlainly
    /// needs only an orthographic matrix.
    /// </summary>
    static IEnumerable<Piece> Pieces(Canvas canvas) =>
        from widget in canvas.Drawn
        from quad in widget.Mesh.Vertices.Chunk(6)
        let texture = widget.PageTexture(quad[0].Page)
        where quad.Length == 6 && texture is not null && quad.Max(corner => corner.Position.X) > quad.Min(corner => corner.Position.X)
        select new Piece(texture, [.. quad.Select(corner => corner with { Position = (Vector2)canvas.Root.Camera!.WorldToScreen(widget.Place.LocalToWorld.Point(corner.Position)) })]);
}
