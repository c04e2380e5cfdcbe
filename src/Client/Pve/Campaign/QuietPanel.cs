namespace GameUI;

/// <summary>What leaves its place while a <see cref="QuietPage"/> is quiet. With a <see cref="Group"/> beside it, it fades.</summary>
public sealed class QuietPanel : Component
{
    /// <summary>Where it goes, right and up in pixels.</summary>
    public Vector2 Way;

    /// <summary>When it goes, as a share of the time in which all go.</summary>
    public float Turn;

    RectPlace place = null!;
    Group? group;
    Vector2 home;
    float away;

    protected override void OnCreated()
    {
        place = (RectPlace)Place;
        group = Object.Get<Group>();
        home = place.AnchoredPosition;
    }

    protected override void OnFrame() => Follow();

    internal void Follow()
    {
        if (QuietPage.Away(Object, Turn) is var share && share == away)
            return;
        away = share;
        place.AnchoredPosition = home + Way * share;
        if (group)
            group.Alpha = 1 - share;
    }
}
