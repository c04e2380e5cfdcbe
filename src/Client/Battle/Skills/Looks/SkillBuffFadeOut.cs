namespace Game;

public class SkillBuffFadeOut : SkillBaseAssist
{
    public SkillArg Time;

    protected override void OnCreated() => throw new NotImplementedException();
    public void SetFadeTime(SceneObject node) => throw new NotImplementedException();
}
