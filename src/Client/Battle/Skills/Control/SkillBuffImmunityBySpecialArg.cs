namespace Game;

public class SkillBuffImmunityBySpecialArg : SkillBuffImmunity
{
    public SkillArg Arg;

    protected override void OnCreated() => throw new NotImplementedException();
}
