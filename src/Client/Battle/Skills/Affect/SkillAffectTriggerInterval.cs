namespace Game;

public class SkillAffectTriggerInterval : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public bool OnlyAffectTarget, HitEffectOnTarget;
    public MountPointType Point;
    public float Delay, Interval = .5f, During = 1;

    protected override void OnCreated() => throw new NotImplementedException();
}
