namespace GameUI;

/// <summary>Darkens its whole rectangle except for a hole.</summary>
public sealed class DarkHole : Widget
{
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
    }
}
