namespace Game;

/// <summary>Changes move speed, with extra time for one race.</summary>
public class SkillBuffMoveSpeedToSpecificEthnicWithExtraTime : SkillBuffMoveSpeed
{
    public EthincType EthnicType;
    public SkillArg ExtraTime;

    protected override float TimeFor(CharacterCom c) => base.TimeFor(c) + (IsOf(c, EthnicType) ? ExtraTime.Value(skillBase) : 0);
}
