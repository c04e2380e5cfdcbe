namespace Game;

public class SkillBuffFaintHaveAChance : SkillBuffFaint
{
    public SkillArg rate;

    protected override void OnCreated() => throw new NotImplementedException();
}
