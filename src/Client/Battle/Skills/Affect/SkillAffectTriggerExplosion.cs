namespace Game;

public class SkillAffectTriggerExplosion : SkillBaseAssist
{
    public bool despawnAfterTrigger, hitEffectOnTarget;
    public float radius = 5;
    public SkillAffectIndex affectIndex_reg, affectIndex_invoke;

    protected override void OnCreated() => throw new NotImplementedException();
}
