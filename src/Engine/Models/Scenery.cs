namespace Engine;

/// <summary>The props of a field in one mesh. Some of them sway in the wind.</summary>
public sealed class Scenery : ModelRenderer
{
    // One node stands still, the other leans further the higher a point lies.
    const int Still = 0, Swaying = 3;

    public Scenery() => Nodes = new Vector4[6];

    public ModelMesh? Things { get; set; }

    /// <summary>How strongly the wind blows.</summary>
    public float Wind { get; set; } = 1;

    private protected override ModelMesh? Mesh => Things ? Things : null;

    internal override (Vector3 Center, float Radius) Bounds =>
        (Place.Position, Things ? Things.Radius * MathF.Abs(Place.WorldScale.Y) : 0);

    private protected override void PlaceNodes()
    {
        var time = (float)Time.SinceScene;
        var bent = Matrix.Identity;
        bent.M01 = -.012f * Wind * MathF.Sin(time * 1.1f);
        bent.M21 = .008f * Wind * MathF.Sin(time * 1.7f + 1);
        var toWorld = Place.LocalToWorld;
        SetNode(Still, toWorld);
        SetNode(Swaying, toWorld * bent);
    }
}
