namespace GameUI;

/// <summary>Darkens its whole rectangle except for a hole with round corners and a soft edge.</summary>
public sealed class DarkHole : Widget
{
    /// <summary>The pieces of each corner's arc.</summary>
    const int ArcSteps = 10;

    /// <summary>The corners' radius as a share of the hole's shorter side, and the width of the soft edge around the hole.</summary>
    const float Roundness = .4f, Edge = 22;

    public static DarkHole? ins { get; private set; }

    public float Alpha = .5f;

    /// <summary>The hole, in the widget's own space.</summary>
    Rect rect;

    static Camera cam => MainUICamera.instance.UICamera;

    protected override void OnCreated()
    {
        base.OnCreated();
        ins = this;
    }

    /// <param name="screenRect">In screen pixels, from the lower left.</param>
    public void Set(Rect screenRect)
    {
        var low = Rect.ToLocal(cam.ScreenToWorld(new(screenRect.X, screenRect.Y)));
        var high = Rect.ToLocal(cam.ScreenToWorld(new(screenRect.Right, screenRect.Top)));
        rect = new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        MarkChanged();
    }

    /// <param name="wh">The hole's size in screen pixels.</param>
    public void SetByWorld(Vector3 worldPos, Vector2 wh)
    {
        var middle = cam.WorldToScreen(worldPos);
        Set(new(middle.X - wh.X / 2, middle.Y - wh.Y / 2, wh.X, wh.Y));
    }

    protected override void Fill(WidgetMesh mesh)
    {
        var all = Rect.Area;
        var left = Math.Clamp(rect.X - Edge, all.X, all.Right);
        var right = Math.Clamp(rect.Right + Edge, all.X, all.Right);
        var bottom = Math.Clamp(rect.Y - Edge, all.Y, all.Top);
        var top = Math.Clamp(rect.Top + Edge, all.Y, all.Top);
        var dark = Color with { A = Alpha };
        mesh.AddQuad(new(all.X, all.Y, all.Width, bottom - all.Y), default, dark);
        mesh.AddQuad(new(all.X, top, all.Width, all.Top - top), default, dark);
        mesh.AddQuad(new(all.X, bottom, left - all.X, top - bottom), default, dark);
        mesh.AddQuad(new(right, bottom, all.Right - right, top - bottom), default, dark);
        AddEdge(mesh, dark);
    }

    /// <summary>Goes round the hole. From its outline outwards the veil grows from clear to dark; the four corners beyond stay dark.</summary>
    void AddEdge(WidgetMesh mesh, Color dark)
    {
        var round = Math.Min(rect.Width, rect.Height) * Roundness;
        var (inner, outer) = At(0, 0);
        for (var corner = 0; corner < 4; corner++)
        {
            for (var step = 1; step <= ArcSteps; step++)
            {
                var (nextInner, nextOuter) = At(corner, step);
                var outermost = Vertex(Middle(corner) + Side(corner) * (round + Edge), dark);
                mesh.AddQuad(inner, outer, nextOuter, nextInner);
                mesh.AddQuad(outer, outermost, outermost, nextOuter);
                (inner, outer) = (nextInner, nextOuter);
            }
            var (startInner, startOuter) = At((corner + 1) % 4, 0);
            mesh.AddQuad(inner, outer, startOuter, startInner);
            (inner, outer) = (startInner, startOuter);
        }

        (Vertex Inner, Vertex Outer) At(int corner, int step)
        {
            var (sin, cos) = MathF.SinCos((corner + (float)step / ArcSteps) * MathF.PI / 2);
            var outwards = new Vector2(cos, sin);
            return (Vertex(Middle(corner) + outwards * round, dark.WithAlpha(0)), Vertex(Middle(corner) + outwards * (round + Edge), dark));
        }

        // The middle of a corner's arc.
        Vector2 Middle(int corner) => rect.Center + Side(corner) * new Vector2(rect.Width / 2 - round, rect.Height / 2 - round);

        static Vector2 Side(int corner) => new(corner is 0 or 3 ? 1 : -1, corner < 2 ? 1 : -1);
        static Vertex Vertex(Vector2 point, Color color) => new() { Position = new(point.X, point.Y), Color = color };
    }
}
