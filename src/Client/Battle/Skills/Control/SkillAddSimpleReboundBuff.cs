/*
 * Adds a SimpleReboundBuff and evaluates both amounts once, at the affect, so the buff keeps them
 * for its whole duration.
 */
namespace Game;

/// <summary>Makes the character return part of the damage taken to the attacker.</summary>
public class SkillAddSimpleReboundBuff : SkillAddSimpleBuff
{
    [TemplateName("value")] public SkillArg reboundDamage;
    public SkillArg percent;

    public SkillAddSimpleReboundBuff() => buffEffect = "buff_reflect";

    protected override void HandleOnSkillAffect(CharacterCom character)
    {
        var buff = Add<SimpleReboundBuff>(character, time.Value(skillBase));
        (buff.reboundDamage, buff.percent) = (reboundDamage.Value(skillBase), percent.Value(skillBase));
        // Either amount alone is enough to return damage, so the word appears unless neither is
        // above 0.
        if (buff.reboundDamage > 0 || buff.percent > 0)
            HUDText.SpawnBuff(character, "反弹伤害");
    }
}
