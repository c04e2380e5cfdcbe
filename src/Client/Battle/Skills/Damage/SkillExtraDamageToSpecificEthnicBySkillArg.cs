namespace Game;

/// <summary>Hits one people, once the skill has learnt it.</summary>
public class SkillExtraDamageToSpecificEthnicBySkillArg : SkillExtraDamageToSpecificEthnic
{
    /// <summary>1 when it has.</summary>
    public SkillArg Arg;

    public override void HandledoSkillAffect(CharacterCom character)
    {
        if (Math.Abs(Arg.Value(skillBase) - 1) < 1e-6f)
            base.HandledoSkillAffect(character);
    }
}
