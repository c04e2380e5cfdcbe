namespace Game;

/// <summary>A part of the whole life.</summary>
public class SkillExtraDamageByHp : SkillExtraDamage
{
    /// <summary>0 for no bound.</summary>
    public SkillArg MaxDamage;

    public override void DamageObjectOnce(CharacterCom character)
    {
        var extra = character.characterHealth.HPMax / DamageSeparate * Percent.Value(skillBase) * .01f;
        var most = MaxDamage.Value(skillBase);
        DealExtra(character, most > 0 ? Math.Min(extra, most) : extra);
    }
}
