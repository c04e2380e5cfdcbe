namespace Game;

public class SkillBuffArtifactFaint : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg faintTime;
    public string buffEffect = "";
    public bool enableLevelControl = true;

    protected override void OnCreated() => throw new NotImplementedException();
}
