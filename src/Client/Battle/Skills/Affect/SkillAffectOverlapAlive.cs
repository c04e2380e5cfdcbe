namespace Game;

public class SkillAffectOverlapAlive : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public OverlapMod OverlapMod;
    public float Radius = 2;
    public Vector3 Offset;
    public float Angle;
    public bool HitEffectOnTarget;
    public OverlapAffectType AffectType;

    protected override void OnCreated() => throw new NotImplementedException();
}
