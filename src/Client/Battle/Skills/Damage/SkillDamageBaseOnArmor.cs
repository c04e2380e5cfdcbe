namespace Game;

/// <summary>As much damage as a part of the target's armour.</summary>
public class SkillDamageBaseOnArmor : SkillDamageDelay
{
    public enum Mode { Physics, Magic }

    /// <summary>There is one armour against all.</summary>
    public Mode mode;

    /// <summary>Per cent.</summary>
    public SkillArg pct;
    public bool isExtra, isDirect;

    public override void DamageObjectOnce(CharacterCom character) =>
        DealLater(character, pct.Value(skillBase) * .01f * character.characterHealth.Armor, isDirect, isExtra ? HitMarks.ForExtra : null);
}
