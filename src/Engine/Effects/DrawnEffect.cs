namespace Engine;

/// <summary>An effect that a game draws by itself, out of quads.</summary>
public abstract class DrawnEffect : Renderer
{
    Batch? batch;

    /// <summary>The sphere in which it is seen. Null while nothing of it is.</summary>
    protected abstract (Vector3 Center, float Radius)? Extent { get; }

    /// <summary>Adds all that this camera sees of it.</summary>
    protected abstract void Draw(Camera camera);

    protected void Add(in EffectQuads quads) => quads.Draw(batch!, this);

    internal sealed override (Vector3 Center, float Radius) Bounds => Extent ?? (Place.Position, float.NegativeInfinity);

    internal sealed override void Draw(Batch batch, Camera camera)
    {
        this.batch = batch;
        Draw(camera);
    }
}
