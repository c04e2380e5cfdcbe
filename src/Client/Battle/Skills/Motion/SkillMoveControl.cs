namespace Game;

public class SkillMoveControl : SkillBaseAssist
{
    public SkillAffectIndex SkillAffectIndex;

    protected override void OnCreated() => throw new NotImplementedException();
}
