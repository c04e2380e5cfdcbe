namespace Game;

public class SkillArtifactKill : SkillBaseAssist
{
    public SkillAffectIndex _reciveIndex;
    public SkillArg damagePercent;

    protected override void OnCreated() => throw new NotImplementedException();
}
