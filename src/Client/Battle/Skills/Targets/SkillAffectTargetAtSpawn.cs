namespace Game;

public class SkillAffectTargetAtSpawn : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public bool despawnAfterAffect, hitEffectOnTarget;

    protected override void OnCreated() => throw new NotImplementedException();
}
