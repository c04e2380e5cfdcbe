namespace Game;

public class SkillExtraDamageToSpecificEthnic : SkillExtraDamage
{
    public EthincType EthnicType;

    protected override void OnCreated() => throw new NotImplementedException();
}
