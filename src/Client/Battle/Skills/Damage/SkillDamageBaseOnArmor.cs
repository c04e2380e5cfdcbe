namespace Game;

/// <summary>Deals a share of the target's armour as damage.</summary>
public class SkillDamageBaseOnArmor : SkillDamageDelay
{
    public enum Mode { Physics, Magic }

    /// <summary>Not read: physical and magic armour are one attribute.</summary>
    public Mode mode;

    /// <summary>The damage in per cent of the armour.</summary>
    [TemplateName("percent")] public SkillArg pct;
    public bool isExtra, isDirect;

    public override void DamageObjectOnce(CharacterCom character) =>
        DealLater(character, pct.Value(skillBase) * .01f * character.characterHealth.Armor, isDirect, isExtra ? HitMarks.ForExtra : null);
}
