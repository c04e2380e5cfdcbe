namespace Game;

public class SkillYangJian03 : SkillBaseAssist
{
    public SkillAffectIndex AffectIndex;
    public LineRendererTarget LineRenderer;

    protected override void OnCreated() => throw new NotImplementedException();
}
