namespace Game;

/// <summary>
/// Lets the world boss take his next form in one great moment: light gathers round his outline, and out of it he breaks larger and in other colours. His face
/// and all that he wears stay seen.
/// </summary>
[EvenSteps(false)]
public class ChangeOfForm : CharacterCom
{
    /// <summary>Seconds in which the light leaves him when he has changed.</summary>
    const float Cooling = .5f;

    /// <summary>How much larger he is then at most, as a share, and the seconds in which he grows and in which he settles.</summary>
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
        (gathering, changesAt, light) = (seconds, Time.Now + seconds, Maths.Blend(color, Color.White, .4f));

    protected override void OnFrame()
    {
        var age = (float)(Time.Now - changesAt);
        if (age > Settling + Bursting)
            return;
        var gathered = Maths.Clamp01(1 + age / gathering);
        if (age < Cooling + Bursting)
            characterRenderer.Gleam(light.WithAlpha(age < 0 ? gathered * gathered : Maths.Step(Cooling, 0, age)));
        var usual = WorldBossRoadLine.Ins.BossGrowth;
        gestures.Growth = usual + Math.Clamp(Largest - usual, 0, Larger * usual) * Maths.Step(0, Bursting, age) * Maths.Step(Settling, Bursting, age);
    }

    /// <summary>As large as he may be and still be seen whole, with his halo and all arms.</summary>
    float Largest
    {
        get
        {
            const float edge = .985f;
            return Camera.Main is var camera && camera
                ? camera.HeightBelow(edge, characterRenderer.Standing) * gestures.Growth / (gestures.SteadyStature * gestures.Crown) : float.PositiveInfinity;
        }
    }
}
