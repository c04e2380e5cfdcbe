namespace Game;

public class SkillAffectTargetTeamDelay : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public bool Passive, despawnAfterAffect, hitEffectOnTarget, HitEffectOnSkillPos = true;
    public MountPointType point;
    public float delayTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
