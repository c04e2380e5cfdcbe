namespace Game;

/// <summary>Fades a skill out: the listed parts stop at once, while emitted particles can remain for a while.</summary>
public class SkillFadeOut : SkillBaseAssist
{
    /// <summary>When set, the skill returns to the pool after the delay; otherwise another component must return it.</summary>
    public bool despawnAfterFade;
    public float despawnDelay;
    public Component[] componentsToDisable = [];
    public Particles[] particleToDisEmit = [];
    public SceneObject[] objectToDisable = [];
    public Collider[] colliderToDisable = [];
    public SmokeTrail[] smokeToDIsEmit = [];

    Countdown end;

    protected override void OnEnabled()
    {
        end = default;
        Fade(true);
    }

    protected override void OnFrame()
    {
        if (end.Ends())
            skillBase.DespawnImmediately();
    }

    public void FadeOut()
    {
        Fade(false);
        if (despawnAfterFade)
            end.Start(despawnDelay);
    }

    void Fade(bool active)
    {
        foreach (var component in componentsToDisable)
            component.Active = active;
        foreach (var particles in particleToDisEmit)
            particles.Emits = active;
        foreach (var node in objectToDisable)
            node.Active = active;
        foreach (var collider in colliderToDisable)
            collider.Active = active;
        foreach (var smoke in smokeToDIsEmit)
            smoke.Emits = active;
    }
}
