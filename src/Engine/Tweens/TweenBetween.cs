namespace Engine;

/// <summary>Moves the object from one place to another, both of which may move meanwhile.</summary>
public sealed class TweenBetween : Tween
{
    public Place? From { get; set; }
    public Place? To { get; set; }

    private protected override bool HasValues => From && To;

    protected override void Show(float eased, bool finished)
    {
        if (From && To)
            Place.Position = Maths.BlendFree(From.Position, To.Position, eased);
    }
}
