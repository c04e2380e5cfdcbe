namespace Game;

/// <summary>Heals in proportion to the user's power.</summary>
public class SkillCureByUserMagicAttack : SkillCure
{
    /// <summary>A percentage of the user's power, and a flat amount.</summary>
    [TemplateName("percent")] public SkillArg powerPct;
    [TemplateName("value")] public SkillArg powerFixed;

    public override void Cure(CharacterCom character) =>
        Cure(character, user.characterAttack.Power * powerPct.Value(skillBase) / 100 + powerFixed.Value(skillBase));
}
