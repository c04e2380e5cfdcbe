namespace Game;

public class SkillAffectTriggerAlive : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public bool onlyAffectTarget, hitEffectOnTarget, despawnAfterAffect;

    protected override void OnCreated() => throw new NotImplementedException();
}
