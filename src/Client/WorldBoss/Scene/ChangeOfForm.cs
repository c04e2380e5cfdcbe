namespace Game;

/// <summary>
/// Lets the world boss take his next form in one great moment: light gathers round his outline, and out of it he breaks larger and in other colours. His face
/// and all that he wears stay seen.
/// </summary>
[EvenSteps(false)]
public class ChangeOfForm : BossForm
{
    /// <summary>Seconds in which the light gathers, and in which it leaves him when he has changed.</summary>
    const float Gathering = 1;
    const float Cooling = .5f;

    /// <summary>How much larger he is then, as a share, and the seconds in which he grows and in which he settles.</summary>
    const float Larger = .15f, Bursting = .15f, Settling = 6;

    FakeWorldBoss boss = null!;
    BossAura? aura;
    Color light;
    double roseAt = double.NegativeInfinity, changesAt = double.NegativeInfinity;
    int floor;

    float Age => (float)(Time.Now - changesAt);

    internal override float Growth => 1 + Larger * Maths.Step(0, Bursting, Age) * Maths.Step(Settling, Bursting, Age);

    protected override void OnStarted()
    {
        (boss, aura) = (Object.Get<FakeWorldBoss>()!, Object.GetBelow<BossAura>(hidden: true));
        ShowFloor();
    }

    /// <summary>
    /// On each floor he shows that all blows have only made him stronger: he draws in all light, and breaks out of it in another form. Floors that pass quickly
    /// share one show, and it waits until nobody else has the stage.
    /// </summary>
    void Rise()
    {
        if (Time.Now - roseAt < Gathering + Settling || !GameManager.ins.IsShow || FightShow.instance?.Caster)
            return;
        roseAt = Time.Now;
        CallLater(BreakOut, Gathering);
        if (!aura)
            return;
        (changesAt, light) = (Time.Now + Gathering, Maths.Blend(aura.Gather(boss.DamageInfo.Floor, characterRenderer.Standing), Color.White, .4f));
        Rages();
    }

    void BreakOut()
    {
        ShowFloor();
        GameModeFakeWorldBoss.Ins?.uiInterface?.ShowFloor();
        if (aura)
            aura.Flare(characterRenderer.Standing);
    }

    void ShowFloor()
    {
        floor = boss.DamageInfo.Floor;
        if (aura)
            aura.Show(floor);
        BossScenes.Ins.Show(floor, characterRenderer);
    }

    protected override void OnFrame()
    {
        if (floor != boss.DamageInfo.Floor)
            Rise();
        if (aura)
            aura.Gathers = characterState.IsCurrentState(CharacterFSM.State.Skill) || characterState.IsCurrentState(CharacterFSM.State.Faint);
        if (Age > Cooling + Bursting)
            return;
        var gathered = Maths.Clamp01(1 + Age / Gathering);
        characterRenderer.Gleam(light.WithAlpha(Age < 0 ? gathered * gathered : Maths.Step(Cooling, 0, Age)));
    }
}
