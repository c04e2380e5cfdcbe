namespace Game;

public class SkillBreakImmunityBySkillArg : SkillBreakImmunity
{
    public SkillArg Arg;
    public float ArgValue;

    protected override void OnCreated() => throw new NotImplementedException();
}
