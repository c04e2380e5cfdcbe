namespace Game;

/// <summary>Deals a share of the target's maximum life as extra damage.</summary>
public class SkillExtraDamageByHp : SkillExtraDamage
{
    /// <summary>The highest damage; 0 means no limit.</summary>
    public SkillArg MaxDamage;

    public override void DamageObjectOnce(CharacterCom character)
    {
        var extra = character.characterHealth.HPMax / DamageSeparate * Percent.Value(skillBase) * .01f;
        var most = MaxDamage.Value(skillBase);
        DealExtra(character, most > 0 ? Math.Min(extra, most) : extra);
    }
}
