namespace Game;

/// <summary>The same for one people, or for all if a parameter is 1.</summary>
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
