namespace Game;

public class SkillArtifactCure : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public int damageSeparate = 1;
    public SkillArg damageBasic, damageGrowth;

    protected override void OnCreated() => throw new NotImplementedException();
}
