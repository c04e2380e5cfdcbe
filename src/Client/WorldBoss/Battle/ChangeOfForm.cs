namespace Game;

/// <summary>
/// Lets the world boss take his next form in one great moment: light gathers round his outline, and out of it he breaks larger and in other colours. His face
/// and all that he wears stay seen.
/// </summary>
[EvenSteps(false)]
public class ChangeOfForm : BossForm
{
    /// <summary>Seconds in which the light gathers, and in which it leaves him when he has changed.</summary>
    internal const float Gathering = 1;
    const float Cooling = .5f;

    /// <summary>How much larger he is then, as a share, and the seconds in which he grows and in which he settles.</summary>
    const float Larger = .15f, Bursting = .15f;
    internal const float Settling = 6;

    Color light;
    double changesAt = double.NegativeInfinity;

    float Age => (float)(Time.Now - changesAt);

    internal override float Growth => 1 + Larger * Maths.Step(0, Bursting, Age) * Maths.Step(Settling, Bursting, Age);

    /// <param name="color">The colour of his next form.</param>
    internal void Begin(Color color)
    {
        (changesAt, light) = (Time.Now + Gathering, Maths.Blend(color, Color.White, .4f));
        Rages();
    }

    protected override void OnFrame()
    {
        if (Age > Cooling + Bursting)
            return;
        var gathered = Maths.Clamp01(1 + Age / Gathering);
        characterRenderer.Gleam(light.WithAlpha(Age < 0 ? gathered * gathered : Maths.Step(Cooling, 0, Age)));
    }
}
