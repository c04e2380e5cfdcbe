/*
 * Waits for the skill's spawn event and then affects whatever target the skill holds at that
 * moment; subclasses override the spawn handler to postpone the call to AffectTarget.
 */
namespace Game;

/// <summary>Affects the target at spawn.</summary>
public class SkillAffectTargetAtSpawn : SkillBaseAssist
{
    [TemplateName("affects")] public SkillAffectIndex affectIndex;
    public bool despawnAfterAffect, hitEffectOnTarget;

    protected override void OnCreated() => skillBase.doSkillSpawned += skillBase_doSkillSpawned;

    protected virtual void skillBase_doSkillSpawned() => AffectTarget();

    protected void AffectTarget()
    {
        var target = skillBase.skillInfo.target;
        // Without a target the skill is not despawned here either, even if despawnAfterAffect is
        // set.
        if (!target)
            return;
        skillBase.Affect(affectIndex, target);
        if (despawnAfterAffect)
            skillBase.Despawn();
        if (hitEffectOnTarget)
            ShowHitOn(target);
        else
            ShowHit();
    }
}
