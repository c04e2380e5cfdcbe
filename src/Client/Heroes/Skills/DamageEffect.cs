/*
 * Changes a hit's damage in place when the effect's condition holds for the two heroes; an unknown
 * effect name leaves it as it was.
 */
namespace GameClient;

/// <summary>Modifies the damage of a hit.</summary>
public class DamageEffect(SqliteDataReader reader) : SpecialEffect(reader)
{
    public void EffectDamage(ref float damage, HeroInfo? muderer, HeroInfo? target)
    {
        if (IsInForce(muderer, target))
            damage = Effect switch
            {
                "AddDamagePct" => damage * (float)(1 + .1 * Paraml),
                "AddDamage" => damage + Paraml,
                "ReduceDamagePct" => damage * (float)(1 - .1 * Paraml),
                "ReduceDamage" => damage - Paraml,
                _ => damage,
            };
    }
}
