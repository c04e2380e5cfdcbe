namespace Game;

public class SkillBuffMoveSpeedToSpecificEthnicWithExtraTime : SkillBuffMoveSpeed
{
    public EthincType EthnicType;
    public SkillArg ExtraTime;

    protected override void OnCreated() => throw new NotImplementedException();
}
