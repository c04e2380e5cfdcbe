namespace Game;

public class SkillAddSimpleSlienceBuffHaveAChance : SkillBaseAssist
{
    public SkillAffectIndex affectIndex;
    public SkillArg time;
    public string buffEffect = "";
    public SkillArg argChance;

    protected override void OnCreated() => throw new NotImplementedException();
}
