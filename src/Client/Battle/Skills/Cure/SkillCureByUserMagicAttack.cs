namespace Game;

/// <summary>Heals in proportion to the user's power.</summary>
public class SkillCureByUserMagicAttack : SkillCure
{
    /// <summary>A percentage of the user's power, and a flat amount.</summary>
    public SkillArg powerPct, powerFixed;

    public override void Cure(CharacterCom character) =>
        Cure(character, user.characterAttack.Power * powerPct.Value(skillBase) / 100 + powerFixed.Value(skillBase));
}
