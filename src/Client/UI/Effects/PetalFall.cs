/*
 * Draws drifting petals as quads in a single mesh. OnFrame advances one clock and marks the widget
 * changed, and Fill then computes each petal's place, size and turn from that clock and the
 * petal's index. No petal keeps state of its own, so a changed Count or Wind shifts the petals at
 * once.
 */
namespace GameUI;

/// <summary>A few petals that the wind carries down across the widget.</summary>
public sealed class PetalFall : Widget
{
    const float Swing = 26;
    readonly Sprite? petal = Sprite.Find("petal");
    float clock;

    public int Count { get; set; } = 12;

    /// <summary>Pixels per second, to the left and down.</summary>
    public Vector2 Wind { get; set; } = new(22, 46);

    protected override void OnFrame()
    {
        clock += Time.RealDelta;
        MarkChanged();
    }

    protected override Texture? PageTexture(int page) => petal ? petal.Texture : null;

    protected override void Fill(WidgetMesh mesh)
    {
        if (!petal)
            return;
        var area = Rect.Area;
        for (var i = 0; i < Count; i++)
        {
            // Each petal has its own pace and place; the golden ratio spreads them evenly.
            var own = (i + 1) * .618034f % 1;
            // Pace runs from .7 to 1.3 and size from .5 to 1.2. For i = 1, own is .236, which
            // gives a pace of about .93 and a size of about .67.
            var pace = .7f + .6f * (i * .381966f % 1);
            var size = .5f + .7f * own;
            // Repeat wraps over the width plus 80, so before the swing a petal runs from 40 beyond
            // the right edge to 40 beyond the left.
            var x = area.Right - Maths.Repeat(own * area.Width * 3 + clock * Wind.X * pace, area.Width + 80) + 40;
            var y = area.Top - Maths.Repeat((i + .5f) / Count * area.Height + clock * Wind.Y * pace, area.Height + 80) + 40;
            x += MathF.Sin(clock * 1.1f + i) * Swing;
            Add(mesh, new(x, y), petal.Size * size, clock * pace + i * 2, MathF.Cos(clock * 1.7f * pace + i));
        }
    }

    void Add(WidgetMesh mesh, Vector2 middle, Vector2 size, float turn, float tumble)
    {
        var (sin, cos) = MathF.SinCos(turn);
        var (a, b, c, d) = (Corner(0, 0), Corner(0, 1), Corner(1, 1), Corner(1, 0));
        mesh.AddQuad(a, b, c, d);

        Vertex Corner(float u, float v)
        {
            // Squaring the tumble keeps the height factor between .35 and 1, so a petal flattens
            // but neither vanishes nor flips.
            var (x, y) = ((u - .5f) * size.X, (v - .5f) * size.Y * (.35f + .65f * tumble * tumble));
            return new()
            {
                Position = new(middle.X + x * cos - y * sin, middle.Y + x * sin + y * cos, 0),
                UV = new(petal!.UV.X + u * petal.UV.Width, petal.UV.Y + v * petal.UV.Height),
                Color = Color,
            };
        }
    }
}
