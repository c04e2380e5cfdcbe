namespace Game;

/// <summary>The same, for longer on one people.</summary>
public class SkillBuffHoldDamageToSpecificEthnicWithExtraTime : SkillBuffHoldDamage
{
    public EthincType EthnicType;
    public SkillArg ExtraTime;

    protected override float ExtraTimeFor(CharacterCom character) => IsOf(character, EthnicType) ? ExtraTime.Value(skillBase) : 0;
}
