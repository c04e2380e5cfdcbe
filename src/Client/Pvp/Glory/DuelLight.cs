namespace Game;

/// <summary>Lets evening fall over a chain of duels, so that the last ones are fought in the light of the lamps.</summary>
public class DuelLight : Component
{
    const float Lag = 1.2f;

    static readonly Color day = new(1, 1, 1, 0), evening = new(.84f, .48f, .68f, .65f);
    static readonly Color noLamps = new(1.14f, .82f, .52f, 0), lamps = new(1.14f, .82f, .52f, .65f);

    Field? land;
    float dark, speed;

    protected override void OnStarted() => land = Place.Parent!.Object.GetBelow<Field>();

    protected override void OnLateFrame()
    {
        if (!land || GameModeGlory.Ins is not { } duels)
            return;
        dark = Maths.Smooth(dark, duels.Progress, ref speed, Lag);
        land.Shine(Maths.Blend(day, evening, dark), Maths.Blend(noLamps, lamps, dark), land.Place.Position);
    }
}
