namespace Game;

public class SkillExtraDamageToSpecificEthnicBySkillArg : SkillExtraDamageToSpecificEthnic
{
    public SkillArg Arg;

    protected override void OnCreated() => throw new NotImplementedException();
}
