namespace Game;

/// <summary>Lets the edge of the sky redden over a chain of duels, and the lamps glow on the court.</summary>
public class DuelLight : Component
{
    const float Lag = 1.2f, Strongest = .25f;

    /// <summary>How far the lamps light up the court, and how much stronger the sky glows.</summary>
    const float Reach = 4, Afterglow = 2.5f;

    static readonly Color evening = new(1.1f, .52f, .3f);

    Field? land;
    float late, speed;

    protected override void OnStarted() => land = Place.Parent!.Object.GetBelow<Field>();

    protected override void OnLateFrame()
    {
        if (!land || GameModeGlory.Ins is not { } duels)
            return;
        late = Maths.Smooth(late, duels.Progress, ref speed, Lag);
        land.Shine(evening.WithAlpha(Strongest * late), land.Place.Position, Reach, Afterglow);
    }
}
