namespace Game;

public class SkillArtifactFaint : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public string buffEffect = "faintEffect_yellow";
    public SkillArg faintTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
