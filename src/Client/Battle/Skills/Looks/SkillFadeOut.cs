namespace Game;

/// <summary>Lets a skill end softly: these parts of it stop at once, what they have made may stay for a while.</summary>
public class SkillFadeOut : SkillBaseAssist
{
    /// <summary>After the delay the skill is over; else somebody else ends it for good.</summary>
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
