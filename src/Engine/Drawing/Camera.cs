namespace Engine;

/// <summary>Looks along its forward axis and draws the layers of its mask; several draw in the order of their depth.</summary>
public sealed class Camera : Component
{
    static readonly List<Camera> all = [];

    Matrix? projection;

    /// <summary>The first active camera tagged "MainCamera", or null.</summary>
    public static Camera? Main
    {
        get
        {
            foreach (var camera in all)
                if (camera.Object.Tag == "MainCamera")
                    return camera;
            return null;
        }
    }

    /// <summary>The active cameras in the order in which they draw.</summary>
    public static IReadOnlyList<Camera> All => Sorted();

    public float Depth { get; set; }
    public bool Orthographic { get; set; }

    /// <summary>Half the height of the picture in world units.</summary>
    public float Size { get; set; } = 5;
    public float FieldOfView { get; set; } = 60;
    public float Near { get; set; } = .3f;
    public float Far { get; set; } = 1000;

    /// <summary>Part of the screen, in fractions.</summary>
    public Rect Viewport { get; set; } = new(0, 0, 1, 1);

    /// <summary>The viewport in design pixels, or in pixels of the target texture.</summary>
    public Rect PixelArea
    {
        get
        {
            var (width, height) = Target ? (Target.Width, Target.Height) : (App.Width, App.Height);
            return new(Viewport.X * width, Viewport.Y * height, Viewport.Width * width, Viewport.Height * height);
        }
    }

    public int Mask { get; set; } = Layers.All;

    /// <summary>The layers whose figures throw shadows although another camera draws them.</summary>
    public int ShadowMask { get; set; }

    /// <summary>Draw distance by layer; 0 means up to the far plane.</summary>
    public float[] LayerDistances { get; set; } = new float[32];
    public ClearMode Clear { get; set; } = ClearMode.Color;
    public Color ClearColor { get; set; } = Color.Black;
    public RenderTexture? Target { get; set; }

    /// <summary>If set, this shader replaces those of all objects.</summary>
    public Shader? ReplacementShader { get; set; }

    /// <summary>Transforms world space to camera space, with z pointing away from the camera.</summary>
    public Matrix View => Matrix.Of(Place.Position, Place.Rotation, Vector3.One).Inverse;

    /// <summary>Computed from the other settings until it is set explicitly.</summary>
    public Matrix Projection
    {
        get
        {
            if (projection is { } own)
                return own;
            var area = PixelArea;
            var aspect = area.Width / area.Height;
            return Orthographic
                ? Matrix.Orthographic(-Size * aspect, Size * aspect, -Size, Size, Near, Far)
                : Matrix.Perspective(FieldOfView, aspect, Near, Far);
        }
        set => projection = value;
    }

    public void ResetProjection() => projection = null;

    /// <summary>May move the camera for what it draws. To all else it stays where it is.</summary>
    public event Action<Camera>? Filming;
    public event Action<Camera>? Drawing;
    public event Action<Camera>? Drawn;

    /// <summary>Draws immediately, even if the camera is disabled.</summary>
    public void Draw()
    {
        if (!Window.IsOpen)
            return;
        var (position, rotation) = (Place.LocalPosition, Place.LocalRotation);
        GameLoop.Run(Filming, this);
        GameLoop.Run(Drawing, this);
        EffectChain.Draw(this, (Target ? Engine.Target.Of(Target) : Window.Screen).Part(Viewport));
        GameLoop.Run(Drawn, this);
        if (Filming is not null)
            (Place.LocalPosition, Place.LocalRotation) = (position, rotation);
    }

    /// <summary>Screen points count design pixels from the lower left; z is the distance from the camera.</summary>
    public Vector3 WorldToScreen(Vector3 world) => ViewportToScreen(WorldToViewport(world));
    public Vector3 ScreenToWorld(Vector3 screen) => ViewportToWorld(ScreenToViewport(screen));

    public Vector3 WorldToViewport(Vector3 world)
    {
        var seen = View.Point(world);
        var point = Projection.Project(seen);
        return new((point.X + 1) / 2, (point.Y + 1) / 2, seen.Z);
    }

    /// <summary>How far something of this half width stands out over the picture's left edge (below 0) or its right one.</summary>
    public float Excess(Vector3 world, float halfWidth)
    {
        var seen = View.Point(world);
        var area = PixelArea;
        var edge = MathF.Tan(FieldOfView / 2 * Maths.ToRadians) * area.Width / area.Height * seen.Z - halfWidth;
        return edge > 0 ? seen.X - Math.Clamp(seen.X, -edge, edge) : 0;
    }

    /// <summary>How high something over this point may reach until it comes to a share of the picture's height.</summary>
    public float HeightBelow(float share, Vector3 world)
    {
        var slope = (2 * share - 1) * MathF.Tan(FieldOfView / 2 * Maths.ToRadians);
        var way = world - Place.Position;
        return (slope * Vector3.Dot(way, Place.Forward) - Vector3.Dot(way, Place.Up)) / (Place.Up.Y - slope * Place.Forward.Y);
    }

    public Vector3 ViewportToWorld(Vector3 viewport)
    {
        var shape = Projection;
        var depth = shape.Project(new Vector3(0, 0, viewport.Z)).Z;
        return (shape * View).Inverse.Project(new Vector3(viewport.X * 2 - 1, viewport.Y * 2 - 1, depth));
    }

    public Vector3 ScreenToViewport(Vector3 screen)
    {
        var area = PixelArea;
        return new((screen.X - area.X) / area.Width, (screen.Y - area.Y) / area.Height, screen.Z);
    }

    public Vector3 ViewportToScreen(Vector3 viewport)
    {
        var area = PixelArea;
        return new(area.X + viewport.X * area.Width, area.Y + viewport.Y * area.Height, viewport.Z);
    }

    /// <summary>The ray starts on the near plane.</summary>
    public Ray ScreenRay(Vector2 screen)
    {
        var start = ScreenToWorld(new Vector3(screen.X, screen.Y, Near));
        return new(start, (ScreenToWorld(new Vector3(screen.X, screen.Y, Near + 1)) - start).Normalized);
    }

    internal override void OnSwitched(bool on)
    {
        if (on)
            all.Add(this);
        else
            all.Remove(this);
    }

    /// <summary>Insertion sort is stable and nearly free when the order has not changed.</summary>
    internal static List<Camera> Sorted()
    {
        for (var i = 1; i < all.Count; i++)
            for (var j = i; j > 0 && all[j].Depth < all[j - 1].Depth; j--)
                (all[j], all[j - 1]) = (all[j - 1], all[j]);
        return all;
    }

    internal static void Reset() => all.Clear();
}
