namespace Game;

/// <summary>Applies damage over time, with extra time for one race.</summary>
public class SkillBuffHoldDamageToSpecificEthnicWithExtraTime : SkillBuffHoldDamage
{
    public EthincType EthnicType;
    public SkillArg ExtraTime;

    protected override float ExtraTimeFor(CharacterCom character) => IsOf(character, EthnicType) ? ExtraTime.Value(skillBase) : 0;
}
