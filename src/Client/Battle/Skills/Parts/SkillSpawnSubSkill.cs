namespace Game;

public class SkillSpawnSubSkill : SkillBaseAssist
{
    public SkillAffectIndex AcceptIndex;
    public SkillBase SubSkill;

    protected override void OnCreated() => throw new NotImplementedException();
}
