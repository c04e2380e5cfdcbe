namespace Game;

/// <summary>A control over a fight, such as the row of the team's portraits. Nobody and nothing small of the battlefield may peer out from behind it.</summary>
public sealed class ClearBehind : Component
{
    static readonly List<ClearBehind> all = [];

    protected override void OnEnabled() => all.Add(this);

    protected override void OnDisabled() => all.Remove(this);

    /// <summary>Collects where these controls lie, in shares of the picture from its lower left corner.</summary>
    internal static void Find(List<Rect> areas)
    {
        areas.Clear();
        Span<Vector3> corners = stackalloc Vector3[4];
        foreach (var one in all)
        {
            var eye = one.Object.GetAbove<Canvas>()?.Root.Camera;
            if (!eye || ClearForEnding.Hides(one))
                continue;
            one.Object.Rect!.WorldCorners(corners);
            var (low, high) = (eye.WorldToViewport(corners[0]), eye.WorldToViewport(corners[2]));
            areas.Add(new(low.X, low.Y, high.X - low.X, high.Y - low.Y));
        }
    }
}
