namespace Game;

public class SkillBuffFaintToSpecificEthnicWithExtraTime : SkillBuffFaint
{
    public EthincType EthnicType;
    public SkillArg ExtraTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
