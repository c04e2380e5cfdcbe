namespace Game;

public class SkillBlew : SkillBaseAssist
{
    public SkillBase subSkill;

    protected override void OnCreated() => throw new NotImplementedException();
}
