namespace Game;

/// <summary>Throws a figure back from a blow and squashes it, the more the heavier the blow is, and lets it come back.</summary>
sealed class Recoil(Place figure)
{
    const float Duration = .26f;

    /// <summary>The share of the time after which the figure is farthest away.</summary>
    const float Peak = .2f;

    float timer = Duration;
    float weight;
    Vector3 way;

    /// <summary>How the figure stands by itself; a giant has a size of its own.</summary>
    Vector3 position, scale;

    public void Start(Vector3 away, float weight)
    {
        if (timer >= Duration)
        {
            position = figure.LocalPosition;
            scale = figure.LocalScale;
        }
        this.weight = weight;
        way = (away with { Y = 0 }).Normalized * (.08f + .34f * weight);
        timer = 0;
    }

    public void Advance()
    {
        if (timer >= Duration)
            return;
        timer += Time.Delta;
        var age = Math.Min(timer / Duration, 1);
        var strength = age < Peak ? age / Peak : MathF.Pow((1 - age) / (1 - Peak), 2);
        var squash = strength * weight;
        figure.LocalPosition = position + figure.Parent!.DirectionToLocal(way) * strength;
        figure.LocalScale = Vector3.Scale(scale, new(1 + .1f * squash, 1 - .13f * squash, 1 + .1f * squash));
    }
}
