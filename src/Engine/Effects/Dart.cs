namespace Engine;

/// <summary>
/// A thing of its own kind that a figure throws at somebody: a sword, a feather, a drop. A bright streak joins it with the hand that it has left, so that every
/// single picture tells who has thrown it at whom. Where it touches him it is gone at once, so that nothing there draws the eyes.
/// </summary>
public sealed class Dart : Renderer
{
    /// <summary>For how many real seconds it flies, the streak follows it into its aim, and it is still seen where it touches him.</summary>
    public const float Flight = .3f;
    const float Following = .1f, Touching = .12f;

    static readonly int hand = Skeleton.Figure.Find("wpR");

    Figure? figure;
    Place? aim;
    Vector3 beside, bend;
    double thrownAt = double.NegativeInfinity;

    float Age => (float)(Time.RealNow - thrownAt);
    float Size => figure!.Look!.Height * MathF.Abs(Place.WorldScale.Y);

    /// <summary>The hand that throws.</summary>
    public Vector3 Hand => Place.ToWorld(figure!.NodeAt(hand).Position);

    /// <param name="aim">The part of the other's body at which it flies.</param>
    /// <param name="beside">The way from there to where it meets his outline.</param>
    /// <param name="bend">How far the middle of its way lies beside the straight one.</param>
    public void Throw(Place aim, Vector3 beside, Vector3 bend) => (this.aim, this.beside, this.bend, thrownAt) = (aim, beside, bend, Time.RealNow);

    /// <summary>Takes it out of the picture.</summary>
    public void Recall() => thrownAt = double.NegativeInfinity;

    protected internal override void OnCreated() => figure = Object.Get<Figure>();

    internal override (Vector3 Center, float Radius) Bounds => aim && aim!.Object.ActiveInTree && Age < Flight + Touching
        ? ((Place.Position + aim.Position) / 2, Vector3.Distance(Place.Position, aim.Position) + bend.Length + Size) : (Place.Position, float.NegativeInfinity);

    internal override void Draw(Batch batch, Camera camera)
    {
        const float large = .6f, broad = .08f;
        var color = figure!.StrokeColor.WithAlpha(Particles.Opacity);
        var way = new ThrownThing(Hand, aim!.Position + beside, bend, isSolid: true);
        var flown = MathF.Min(Age / Flight, 1);
        way.DrawStreak(batch, this, camera, color, Maths.Clamp01((Age - Flight) / Following), flown, broad * Size);
        way.DrawThing(batch, this, camera, color, Sprite.Find(figure.Look!.Thrown), flown, large * Size * (1 - Maths.Clamp01((Age - Flight) / Touching)));
    }
}
