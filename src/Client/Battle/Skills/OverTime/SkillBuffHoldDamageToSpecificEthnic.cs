namespace Game;

public class SkillBuffHoldDamageToSpecificEthnic : SkillBuffHoldDamage
{
    public EthincType EthnicType;

    protected override void OnCreated() => throw new NotImplementedException();
}
