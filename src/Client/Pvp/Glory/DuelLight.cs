namespace Game;

/// <summary>Lets night fall over a chain of duels, so that the last ones are fought in the light of the lamps.</summary>
public class DuelLight : Component
{
    const float Lag = 1.2f;

    static readonly Color day = new(1, 1, 1, 0), night = new(.38f, .38f, .76f, .85f);
    static readonly Color noLamps = new(1.1f, .86f, .56f, 0), lamps = new(1.1f, .86f, .56f, .7f);

    Field? land;
    float dark, speed;

    protected override void OnStarted() => land = Place.Parent!.Object.GetBelow<Field>();

    protected override void OnLateFrame()
    {
        if (!land || GameModeGlory.Ins is not { } duels)
            return;
        dark = Maths.Smooth(dark, duels.Progress, ref speed, Lag);
        land.Shine(Maths.Blend(day, night, dark), Maths.Blend(noLamps, lamps, dark), land.Place.Position);
    }
}
