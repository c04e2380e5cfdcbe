namespace Engine;

/// <summary>Moves the object from one place to another, both of which may move meanwhile.</summary>
public sealed class TweenBetween : Tween
{
    public Place? From { get; set; }
    public Place? To { get; set; }
    protected override void Show(float eased, bool finished) => throw new NotImplementedException();
}
