namespace Engine;

/// <summary>
/// Makes its object, a child of a figure, follow one of the figure's nodes. Weapons, effects and trails attach to it.
/// </summary>
public sealed class Mount : Component
{
    Figure? figure;

    /// <summary>The node's name in the skeleton.</summary>
    public string Node { get; set; } = "root";

    /// <summary>It follows where the node is, but not how it is turned.</summary>
    public bool Upright { get; set; }

    /// <summary>It stays right over the node's topmost point as the viewer sees it, such as the tip of a hat.</summary>
    public bool OnTop { get; set; }

    internal int Number { get; private set; }

    protected internal override void OnEnabled()
    {
        Number = Math.Max(Skeleton.Figure.Find(Node), 0);
        figure = Place.Parent?.Object.Get<Figure>();
        if (figure)
            figure.Add(this);
        else
            Log.Error($"{Object} is not placed below a figure", this);
    }

    protected internal override void OnDisabled()
    {
        if (figure)
            figure.Remove(this);
    }
}
