namespace Game;

public class SkillBuffArtifactMagicArmor : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex;
    public SkillArg damageGrowth;
    public string buffEffect = "";

    protected override void OnCreated() => throw new NotImplementedException();
}
