namespace Game;

/// <summary>The same, for longer on one people.</summary>
public class SkillBuffFaintToSpecificEthnicWithExtraTime : SkillBuffFaint
{
    public EthincType EthnicType;
    public SkillArg ExtraTime;

    protected override float TimeFor(CharacterCom character) =>
        base.TimeFor(character) + (IsOf(character, EthnicType) ? ExtraTime.Value(skillBase) : 0);
}
