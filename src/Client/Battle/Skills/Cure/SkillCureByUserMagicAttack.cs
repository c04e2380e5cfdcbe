namespace Game;

/// <summary>A cure as strong as a part of the user's power.</summary>
public class SkillCureByUserMagicAttack : SkillCure
{
    /// <summary>Per cent, and an amount.</summary>
    public SkillArg powerPct, powerFixed;

    public override void Cure(CharacterCom character) =>
        Cure(character, user.characterAttack.Power * powerPct.Value(skillBase) / 100 + powerFixed.Value(skillBase));
}
