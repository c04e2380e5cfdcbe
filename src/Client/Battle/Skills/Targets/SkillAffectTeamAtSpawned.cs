namespace Game;

public class SkillAffectTeamAtSpawned : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public TeamAffectType AffectType;
    public bool IncludeSelfByArg;
    public SkillArg Arg;
    public float ArgValue;
    public bool HitEffectOnTarget;
    public MountPointType Point;
    public bool Passive;

    protected override void OnCreated() => throw new NotImplementedException();
}
