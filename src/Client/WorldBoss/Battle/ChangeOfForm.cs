namespace Game;

/// <summary>
/// Lets the world boss take his next form in one great moment: light gathers in him until he is nothing else, so that nobody sees how he changes what he
/// wears, and out of it he breaks larger.
/// </summary>
public class ChangeOfForm : CharacterCom
{
    /// <summary>Seconds for which he is all light before and after he changes, and in which his new colours come out of it.</summary>
    const float Blinding = .12f, Cooling = .6f;

    /// <summary>How much larger he is then, as a share, and the seconds in which he grows and in which he settles.</summary>
    const float Larger = .2f, Bursting = .15f;
    internal const float Settling = 6;

    BossGestures gestures = null!;
    Color light;
    float gathering = 1;
    double changesAt = double.NegativeInfinity;

    protected override void OnStarted()
    {
        gestures = Object.Get<BossGestures>()!;
        gestures.Growth = WorldBossRoadLine.Ins.BossGrowth;
    }

    /// <param name="seconds">The time until he is seen in his next form.</param>
    /// <param name="color">The colour of that form.</param>
    internal void Begin(float seconds, Color color) =>
        (gathering, changesAt, light) = (seconds, Time.Now + seconds, Maths.Blend(color, Color.White, .85f));

    protected override void OnFrame()
    {
        var age = (float)(Time.Now - changesAt);
        if (age > Settling + Bursting)
            return;
        var gathered = Maths.Clamp01(1 + (age + Blinding) / (gathering - Blinding));
        characterRenderer.TurnToLight(light.WithAlpha(age < 0 ? gathered * gathered * gathered : Maths.Step(Cooling, Blinding, age)));
        gestures.Growth = WorldBossRoadLine.Ins.BossGrowth * (1 + Larger * Maths.Step(0, Bursting, age) * Maths.Step(Settling, Bursting, age));
    }
}
