namespace Game;

/// <summary>Deals extra damage to one race, if <see cref="Arg"/> is 1.</summary>
public class SkillExtraDamageToSpecificEthnicBySkillArg : SkillExtraDamageToSpecificEthnic
{
    /// <summary>The switch; the component acts only when it is 1.</summary>
    public SkillArg Arg;

    public override void HandledoSkillAffect(CharacterCom character)
    {
        if (Math.Abs(Arg.Value(skillBase) - 1) < 1e-6f)
            base.HandledoSkillAffect(character);
    }
}
