namespace Game;

public class SkillAffectLowestPctHealthTeamDelay : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public bool despawnAfterAffect, hitEffectOnTarget;
    public MountPointType point;
    public float delayTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
