namespace Engine;

/// <summary>
/// A part of the parent <see cref="Figure"/>, such as its weapon, that can be hidden or given its own materials. By default it uses
/// the figure's.
/// </summary>
public sealed class FigurePart : Renderer
{
    Figure? figure;

    /// <summary>The key of the look that chooses the part.</summary>
    public string Part { get; set; } = "wp";

    internal override (Vector3 Center, float Radius) Bounds => figure ? figure.Bounds : base.Bounds;

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        figure ??= Object.GetAbove<Figure>(hidden: true);
        if (figure)
            figure.Join(this);
    }
}
