namespace Game;

/// <summary>A blow that looks deadly.</summary>
public class SkillDamageSimpleWithSpecialShow : SkillDamageSimple
{
    public const int SkillDamageMax = 500000;

    public override void DamageObjectOnce(CharacterCom character) =>
        Deal(character, Math.Min(BaseDamage(character), SkillDamageMax), IsDirect, HitMarks.ForDie);
}
