namespace Game;

public class SkillBuffFaintToSpecificEthnicBySkillArg : SkillBuffFaint
{
    public SkillArg Arg;
    public EthincType EthnicType;

    protected override void OnCreated() => throw new NotImplementedException();
}
