namespace Game;

public class SkillBuffFaintToSpecificEthnic : SkillBuffFaint
{
    public EthincType EthnicType;

    protected override void OnCreated() => throw new NotImplementedException();
}
