namespace Game;

/// <summary>Deals damage that is shown with the one-hit-kill mark.</summary>
public class SkillDamageSimpleWithSpecialShow : SkillDamageSimple
{
    public const int SkillDamageMax = 500000;

    public override void DamageObjectOnce(CharacterCom character) =>
        Deal(character, Math.Min(BaseDamage(character), SkillDamageMax), IsDirect, HitMarks.ForDie);
}
