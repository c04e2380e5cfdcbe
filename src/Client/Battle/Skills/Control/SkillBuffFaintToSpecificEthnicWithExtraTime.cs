namespace Game;

/// <summary>Makes the character faint, with extra time for one race.</summary>
public class SkillBuffFaintToSpecificEthnicWithExtraTime : SkillBuffFaint
{
    public EthincType EthnicType;
    public SkillArg ExtraTime;

    protected override float TimeFor(CharacterCom character) =>
        base.TimeFor(character) + (IsOf(character, EthnicType) ? ExtraTime.Value(skillBase) : 0);
}
