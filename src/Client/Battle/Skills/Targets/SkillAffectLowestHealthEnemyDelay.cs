namespace Game;

public class SkillAffectLowestHealthEnemyDelay : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public bool despawnAfterAffect, hitEffectOnTarget;
    public MountPointType point;
    public float delayTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
