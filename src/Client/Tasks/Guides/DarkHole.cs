namespace GameUI;

/// <summary>Darkens its whole rectangle except for a round hole with a soft edge.</summary>
public sealed class DarkHole : Widget
{
    /// <summary>A multiple of 8, so that the corners of the hole's rectangle lie on spokes.</summary>
    const int Spokes = 48;

    /// <summary>The share of the hole's radius that stays wholly clear.</summary>
    const float Clear = .8f;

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
        var left = Math.Clamp(rect.X, all.X, all.Right);
        var right = Math.Clamp(rect.Right, all.X, all.Right);
        var bottom = Math.Clamp(rect.Y, all.Y, all.Top);
        var top = Math.Clamp(rect.Top, all.Y, all.Top);
        var color = Color with { A = Alpha };
        mesh.AddQuad(new(all.X, all.Y, all.Width, bottom - all.Y), default, color);
        mesh.AddQuad(new(all.X, top, all.Width, all.Top - top), default, color);
        mesh.AddQuad(new(all.X, bottom, left - all.X, top - bottom), default, color);
        mesh.AddQuad(new(right, bottom, all.Right - right, top - bottom), default, color);
        for (var i = 0; i < Spokes; i++)
            AddEdge(mesh, Spoke(i), Spoke(i + 1), color);
    }

    static Vector2 Spoke(int index) => new(MathF.Sin(index * MathF.Tau / Spokes), MathF.Cos(index * MathF.Tau / Spokes));

    /// <summary>Between two spokes, fades from clear to dark at the circle and stays dark from there to the rectangle.</summary>
    void AddEdge(WidgetMesh mesh, Vector2 from, Vector2 to, Color dark)
    {
        var clear = dark.WithAlpha(0);
        mesh.AddQuad(At(from * Clear, clear), At(from, dark), At(to, dark), At(to * Clear, clear));
        mesh.AddQuad(At(from, dark), At(OnRectangle(from), dark), At(OnRectangle(to), dark), At(to, dark));

        static Vector2 OnRectangle(Vector2 spoke) => spoke / Math.Max(Math.Abs(spoke.X), Math.Abs(spoke.Y));

        Vertex At(Vector2 point, Color color) =>
            new() { Position = new(rect.Center.X + point.X * rect.Width / 2, rect.Center.Y + point.Y * rect.Height / 2), Color = color };
    }
}
