/*
 * Starts a countdown at spawn and polls it each frame; when it ends, the subclass's Find picks
 * whom to pass to SkillBase.Affect.
 */
namespace Game;

/// <summary>After a delay, affects the character with the least life.</summary>
public abstract class SkillAffectLowest : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public bool despawnAfterAffect, hitEffectOnTarget;
    public MountPointType point;
    [TemplateName("delay")] public float delayTime;

    Countdown wait;

    protected override void OnCreated() => skillBase.doSkillSpawned += skillBase_doSkillSpawned;

    void skillBase_doSkillSpawned()
    {
        wait.Start(delayTime);
        // Checks at once, so a wait that is already over acts during the spawn.
        OnFrame();
    }

    protected override void OnFrame()
    {
        if (!wait.Ends())
            return;
        var found = Find();
        // Without a living character the skill neither ends nor shows an effect here.
        if (!IsAlive(found))
            return;
        skillBase.Affect(affectIndex, found);
        if (despawnAfterAffect)
            skillBase.Despawn();
        if (hitEffectOnTarget)
            ShowHitOn(skillBase.skillInfo.target is var target && target ? target : found, point);
        else
            ShowHit();
    }

    protected abstract CharacterCom? Find();
}
