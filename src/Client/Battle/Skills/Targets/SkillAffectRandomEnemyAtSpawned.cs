namespace Game;

public class SkillAffectRandomEnemyAtSpawned : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public bool DespawnAfterAffect, HitEffectOnTarget;
    public MountPointType Point;
    public bool FollowTarget;

    protected override void OnCreated() => throw new NotImplementedException();
}
