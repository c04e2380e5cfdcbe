namespace Game;

public class SkillBuffArtifactImmunity : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public bool immunityAll;
    public SkillArg time, damageBasic, damageGrowth;
    public string buffEffect = "";

    protected override void OnCreated() => throw new NotImplementedException();
}
