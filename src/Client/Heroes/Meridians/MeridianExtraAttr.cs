/*
 * Holds five values that are added or multiplied member by member, giving a new value and leaving
 * both operands unchanged.
 */
namespace GameClient;

/// <summary>Further attributes of a meridian bonus. No table column fills them.</summary>
public record struct MeridianExtraAttr(float LifeHealing, float MoveSpeed, float SkillBost, float RDamage, float ADamage)
{
    public static MeridianExtraAttr operator +(MeridianExtraAttr a, MeridianExtraAttr b) => new(
        a.LifeHealing + b.LifeHealing, a.MoveSpeed + b.MoveSpeed, a.SkillBost + b.SkillBost, a.RDamage + b.RDamage, a.ADamage + b.ADamage);

    /// <summary>
    /// Each member is multiplied by its counterpart, so a 0 on either side makes that member 0.
    /// </summary>
    public static MeridianExtraAttr operator *(MeridianExtraAttr a, MeridianExtraAttr b) => new(
        a.LifeHealing * b.LifeHealing, a.MoveSpeed * b.MoveSpeed, a.SkillBost * b.SkillBost, a.RDamage * b.RDamage, a.ADamage * b.ADamage);
}
