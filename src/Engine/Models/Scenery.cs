namespace Engine;

/// <summary>Things that stand on a field, all in one mesh; those that can sway in the wind.</summary>
public sealed class Scenery : ModelRenderer
{
    // One node stands still, the other leans further the higher a point lies.
    const int Still = 0, Swaying = 3;

    public Scenery() => Nodes = new Vector4[6];

    public ModelMesh? Things { get; set; }

    /// <summary>How strongly the wind blows.</summary>
    public float Wind { get; set; } = 1;

    /// <summary>
    /// Builds things out of parts, a line for each kind: <c>tree at=x,y,z/x,y,z size=1/.8 turn=0/90</c>, where the last size and
    /// turn hold for the rest. As in all model files z points to the viewer: the object turned by 180 degrees shows it so.
    /// </summary>
    /// <param name="theme">A line of colours by the names that the parts use.</param>
    public static ModelMesh Build(string theme, string things, float detail = 1) => Build(DataLine.Parse(theme), DataLine.Read(things), detail);

    internal static ModelMesh Build(DataLine theme, IEnumerable<DataLine> things, float detail = 1) => ModelBuilder.Field(theme, things, detail);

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
