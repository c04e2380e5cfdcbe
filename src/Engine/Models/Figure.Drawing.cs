namespace Engine;

/// <summary>How it is drawn.</summary>
public partial class Figure
{
    readonly List<FigurePart> parts = [];
    bool isNear, isClose;

    /// <summary>In design pixels.</summary>
    float seenHeight;

    internal void Join(FigurePart part)
    {
        if (!parts.Contains(part))
            parts.Add(part);
    }

    /// <summary>Where it fills the picture it waits for its finest mesh, or one would see its corners.</summary>
    private protected override ModelMesh? Mesh =>
        look ? isNear && (isClose ? look.Mesh(Look.Finest) : look.ComingMesh(MathF.Max(Detail ?? Quality.Detail, Look.Near))) is { } finer ? finer : look.Mesh(Detail ?? Quality.Detail) : null;

    internal override void DrawItself(Camera camera, in Matrix viewProjection, in Target target)
    {
        // In design pixels: from this height on, the corners of heads and shoulders show, and from the next one on, every fold and the corners of the light.
        const float near = 300, close = 480;
        var slope = camera.Orthographic ? camera.Size : MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians) * Vector3.Dot(Place.Position - camera.Place.Position, camera.Place.Forward);
        seenHeight = 1.4f * MathF.Abs(Place.WorldScale.Y) * App.Height / (2 * slope);
        (isNear, isClose) = (Quality.Outlines && seenHeight > near, seenHeight > close);
        base.DrawItself(camera, viewProjection, target);
    }

    private protected override bool IsClose => isClose;

    private protected override bool IsSmall(in Target target)
    {
        const float small = 140; // In pixels of the target: below this, folds and threads are hardly wider than one, too.
        return seenHeight * target.Height / App.Height < small;
    }

    private protected override bool ShowsSide(float width) => isNear || width >= 1;

    /// <summary>Only the rim of this line is seen, and there every mesh of a figure looks alike.</summary>
    private protected override ModelMesh Around(ModelMesh mesh) =>
        isNear && look && look.BuiltMesh(Detail ?? Quality.Detail) is { } usual ? usual : mesh;

    void Prepare()
    {
        if (!look || !Window.IsOpen)
            return;
        look.Prepare(Detail ?? Quality.Detail);
        if (FacesViewer && Quality.Outlines)
            look.Prepare(); // A fighter may be shown close up at any moment.
    }

    /// <summary>Parts without a material of their own are drawn together with the body.</summary>
    private protected override void DrawPieces(ModelMesh mesh, in View view)
    {
        var (start, end) = (0, 0);
        var material = SharedMaterial;
        foreach (var (name, partEnd) in mesh.Parts)
        {
            var own = MaterialOf(name);
            if (!ReferenceEquals(own, material))
            {
                DrawPiece(start, end, view);
                (start, material) = (end, own);
            }
            end = partEnd;
        }
        DrawPiece(start, end, view);

        void DrawPiece(int start, int end, in View view)
        {
            if (material is not null)
                Draw(mesh, start, end - start, material, view);
        }
    }

    /// <summary>Returns null for a hidden part.</summary>
    Material? MaterialOf(string part)
    {
        foreach (var own in parts)
            if (own && own.Part == part)
                return !own.Active || !own.Object.ActiveInTree ? null : own.SharedMaterials.Length > 0 ? own.SharedMaterial : SharedMaterial;
        return SharedMaterial;
    }

    internal override (Vector3 Center, float Radius) Bounds
    {
        get
        {
            // Weapons and tails reach as far as the figure is tall.
            var height = Height * MathF.Abs(Place.WorldScale.Y);
            return (Place.Position + new Vector3(0, .8f * height), 2.2f * height);
        }
    }

    private protected override void PlaceNodes()
    {
        const float squash = .16f, crushed = .2f;
        var force = acting.Bent.Length * squash + acting.Crushed * crushed;
        var toWorld = Place.LocalToWorld * Matrix.Of(Vector3.Zero, Quaternion.Identity, new Vector3(1 + force, 1 - force, 1 + force) * Height);
        var rests = Build.Rests;
        for (var i = 0; i < positions.Length; i++)
            SetNode(i * 3, toWorld * (legs.Skirt(i) ?? Matrix.Of(positions[i] - rotations[i] * Vector3.Scale(SizeOf(i), rests[i]), rotations[i], SizeOf(i))));
        var size = Build.SizeOf(head);
        var placed = toWorld * Matrix.Of(positions[head] - rotations[head] * Vector3.Scale(size, shown.Skeleton.Rests[head]), rotations[head], size);
        if (FacesViewer && placed.Point(HeadSurface.Middle) is var middle)
            Head = new(middle.X, middle.Y, middle.Z, Height * MathF.Abs(Place.WorldScale.Y));
        face.Place(placed, Nodes.AsSpan(positions.Length * 3), Viewer());
    }

    /// <summary>From how many degrees aside its head is seen. Straight from above it is none.</summary>
    float Viewer()
    {
        const float least = .3f;
        if (!FacesViewer || Camera.Main is not { } camera)
            return 0;
        var (position, rotation) = NodeAt(head);
        var way = Quaternion.Inverse(Place.Rotation * rotation) * (camera.Place.Position - Place.ToWorld(position)).Normalized;
        return MathF.Atan2(way.X, MathF.Max(way.Z, least)) / Maths.ToRadians;
    }

    /// <summary>Draws a low-detail body into the shadow texture.</summary>
    internal void DrawShadow(Material material, in Matrix projection)
    {
        if (!look)
            return;
        PlaceNodes();
        var shader = material.Shader;
        shader.Use();
        shader.SetMatrix(projection);
        shader.SetVectors("_Nodes", Nodes);
        look.ShadowMesh.Draw(0, look.ShadowMesh.Corners);
    }
}
