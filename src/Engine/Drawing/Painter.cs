using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Draws what a camera sees: canvases and renderers by layer, order, queue and distance, in one batch.</summary>
static class Painter
{
    static readonly List<Drawable> drawables = [];
    static readonly List<PassingMesh> passing = [];
    static readonly Batch batch = new();
    static readonly Vector4[] planes = new Vector4[6];

    /// <summary>What <see cref="Engine.Overlay"/> has drawn in this frame, in design pixels with y down.</summary>
    public static Batch Overlay { get; } = new();

    /// <param name="background">Overrides the camera's own clear settings.</param>
    public static void Draw(Camera camera, in Target target, Color? background = null)
    {
        var viewProjection = camera.Projection * camera.View;
        Collect(camera, viewProjection);

        var view = FlatView(camera);
        batch.Begin(view);
        var smooth = false;
        foreach (ref readonly var drawable in CollectionsMarshal.AsSpan(drawables))
        {
            if (drawable.Canvas)
                Add(drawable.Canvas, view, target);
            else if (drawable.Mesh is { } mesh)
                batch.Add(mesh.Mesh, mesh.ToWorld, mesh.Material);
            else
                drawable.Renderer!.Draw(batch, camera);
            smooth |= Quality.Smooth && drawable.Renderer is ModelRenderer;
        }

        var clear = background is null ? camera.Clear : ClearMode.Color;
        var picture = smooth ? SmoothFrame.Begin(target, keeps: clear != ClearMode.Color) : target;
        picture.Clear(clear, background ?? camera.ClearColor);
        batch.Draw(viewProjection, picture, camera.ReplacementShader, camera);
        SmoothFrame.End(picture, target);
    }

    /// <summary>Runs visibility culling for all cameras without drawing.</summary>
    public static void Look()
    {
        foreach (var camera in Camera.Sorted())
            Collect(camera, camera.Projection * camera.View);
    }

    /// <summary>Collects the renderers that the camera sees, in drawing order.</summary>
    static void Collect(Camera camera, in Matrix viewProjection)
    {
        drawables.Clear();
        FindPlanes(viewProjection);
        var (eye, forward) = (camera.Place.Position, camera.Place.Forward);
        foreach (var renderer in Renderer.All)
        {
            var layer = renderer.Object.Layer;
            if ((camera.Mask >> layer & 1) == 0)
                continue;
            var (center, radius) = renderer.Bounds;
            var distance = Vector3.Dot(center - eye, forward);
            if (camera.LayerDistances[layer] is > 0 and var far && distance - radius > far || !IsInside(center, radius))
                continue;
            renderer.Seen = true;
            drawables.Add(new Drawable(renderer, distance, drawables.Count));
        }
        foreach (ref readonly var mesh in CollectionsMarshal.AsSpan(passing))
            if (mesh.Frame == Time.Frame && (camera.Mask >> mesh.Layer & 1) != 0)
                drawables.Add(new Drawable(mesh, Vector3.Dot(mesh.ToWorld.Point(mesh.Mesh.Points[0]) - eye, forward), drawables.Count));
        var canvases = Canvas.All;
        for (var i = 0; i < canvases.Count; i++)
            if (canvases[i].Drawn.Count > 0 && ReferenceEquals(canvases[i].Root.Camera, camera))
                drawables.Add(new Drawable(canvases[i], drawables.Count));
        CollectionsMarshal.AsSpan(drawables).Sort();
    }

    public static void Add(in PassingMesh mesh)
    {
        if (passing.Count > 0 && passing[0].Frame != mesh.Frame)
            passing.Clear();
        passing.Add(mesh);
    }

    internal static void Reset() => passing.Clear();

    static void Add(Canvas canvas, Rect? view, in Target target)
    {
        foreach (var widget in canvas.Drawn)
        {
            var toWorld = widget.Place.LocalToWorld;
            if (widget is Text && view is { } seen)
                PutOnPixels(ref toWorld, seen, target);
            if (widget is Image or RawImage && widget.Material)
                Spread(widget);
            Add(widget, widget.Mesh.Below, toWorld);
            Add(widget, widget.Mesh.Vertices, toWorld);
        }
    }

    /// <summary>Makes the second texture coordinates run from 0 to 1 across the whole image, for effect materials.</summary>
    static void Spread(Widget widget)
    {
        var area = widget.Rect.Area;
        foreach (ref var vertex in CollectionsMarshal.AsSpan(widget.Mesh.Vertices))
            vertex.UV2 = new Vector2((vertex.Position.X - area.X) / area.Width, (vertex.Position.Y - area.Y) / area.Height);
    }

    /// <summary>
    /// Snaps unrotated text to whole pixels to keep it sharp. Halves round down here and up within the text, so centred text does not
    /// shift.
    /// </summary>
    static void PutOnPixels(ref Matrix toWorld, Rect view, in Target target)
    {
        if (toWorld.M01 != 0 || toWorld.M10 != 0)
            return;
        var (width, height) = (view.Width / target.Width, view.Height / target.Height);
        toWorld.M03 = view.X + MathF.Floor((toWorld.M03 - view.X) / width + .499f) * width;
        toWorld.M13 = view.Y + MathF.Floor((toWorld.M13 - view.Y) / height + .499f) * height;
    }

    /// <summary>Adds each run of triangles that share a texture.</summary>
    static void Add(Widget widget, List<Vertex> triangles, in Matrix toWorld)
    {
        var vertices = CollectionsMarshal.AsSpan(triangles);
        if (!widget.Material && IsClear(vertices, widget.GroupAlpha))
            return;
        while (!vertices.IsEmpty)
        {
            var page = vertices[0].Page;
            var end = 3;
            while (end < vertices.Length && vertices[end].Page == page)
                end += 3;
            batch.Add(vertices[..end], toWorld, widget.GroupAlpha, widget.PageTexture(page), widget.Material, widget.Clip);
            vertices = vertices[end..];
        }
    }

    /// <summary>Whether nothing would be seen of the triangles. A clear curtain over the whole picture takes as long to draw as a dark one.</summary>
    static bool IsClear(ReadOnlySpan<Vertex> vertices, float alpha)
    {
        const float least = .5f; // Less is rounded down to nothing.
        foreach (ref readonly var vertex in vertices)
            if (vertex.Color.A * alpha >= least)
                return false;
        return true;
    }

    /// <summary>Returns the visible world area of an orthographic camera that looks straight along z, or else null.</summary>
    static Rect? FlatView(Camera camera)
    {
        if (!camera.Orthographic || camera.Place.Rotation != Quaternion.Identity)
            return null;
        var (low, high) = (camera.ViewportToWorld(Vector3.Zero), camera.ViewportToWorld(Vector3.One));
        return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    /// <summary>Finds the six frustum planes, with normals pointing inwards.</summary>
    static void FindPlanes(in Matrix m)
    {
        for (var i = 0; i < 6; i++)
        {
            var sign = i % 2 == 0 ? 1 : -1;
            var (x, y, z, w) = (i / 2) switch
            {
                0 => (m.M00, m.M01, m.M02, m.M03),
                1 => (m.M10, m.M11, m.M12, m.M13),
                _ => (m.M20, m.M21, m.M22, m.M23),
            };
            var normal = new Vector3(m.M30 + sign * x, m.M31 + sign * y, m.M32 + sign * z);
            var length = normal.Length;
            planes[i] = new Vector4(normal.X / length, normal.Y / length, normal.Z / length, (m.M33 + sign * w) / length);
        }
    }

    static bool IsInside(Vector3 center, float radius) => IsInside(planes, center, radius);

    /// <summary>Whether the camera that is drawing would see something of this if it looked up and down as far as it likes.</summary>
    internal static bool IsAhead(Vector3 center, float radius) => IsInside(planes.AsSpan(0, 2), center, radius);

    static bool IsInside(ReadOnlySpan<Vector4> planes, Vector3 center, float radius)
    {
        foreach (var plane in planes)
            if (plane.X * center.X + plane.Y * center.Y + plane.Z * center.Z + plane.W < -radius)
                return false;
        return true;
    }
}
