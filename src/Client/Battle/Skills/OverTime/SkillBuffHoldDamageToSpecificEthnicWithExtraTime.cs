namespace Game;

public class SkillBuffHoldDamageToSpecificEthnicWithExtraTime : SkillBuffHoldDamage
{
    public EthincType EthnicType;
    public SkillArg ExtraTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
