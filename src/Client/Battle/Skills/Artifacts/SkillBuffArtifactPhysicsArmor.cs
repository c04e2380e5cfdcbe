namespace Game;

public class SkillBuffArtifactPhysicsArmor : SkillBaseAssist
{
    public SkillAffectIndex acceptAffectIndex;
    public SkillArg damageGrowth;
    public string buffEffect = "";

    protected override void OnCreated() => throw new NotImplementedException();
}
