namespace Game;

/// <summary>Pushes the picture outwards along a ring.</summary>
public class QarnScreenExploreIn() : ImageEffectBase("Screen/Ring")
{
    /// <summary>In fractions of the screen.</summary>
    public Vector2 center = new(.5f, .5f);

    /// <summary>Radius, width and strength.</summary>
    public float R, P, Q;

    public static QarnScreenExploreIn? instance { get; private set; }

    protected override void OnCreated() => instance = this;

    protected override void SetValues(Material material, Texture source)
    {
        material.Set("_RPQ", new Vector4(R, P, Q, 0));
        material.Set("_Center", new Vector4(center.X, center.Y, 0, 0));
    }
}
