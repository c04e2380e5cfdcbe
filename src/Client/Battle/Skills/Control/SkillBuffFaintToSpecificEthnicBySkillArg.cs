namespace Game;

/// <summary>Makes characters of one race faint, or all characters if <see cref="Arg"/> is 1.</summary>
public class SkillBuffFaintToSpecificEthnicBySkillArg : SkillBuffFaint
{
    public SkillArg Arg;
    public EthincType EthnicType;

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        if (IsEqual(Arg, 1) || IsOf(character, EthnicType))
            base.HandleOnSkillAffect(character);
    }
}
