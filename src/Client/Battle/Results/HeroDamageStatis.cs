/*
 * Pairs a hero with a running sum that UnionDamageStatis raises hit by hit.
 */
namespace Game;

/// <summary>The damage dealt by one hero.</summary>
public class HeroDamageStatis(HeroInfo hero, float damage)
{
    public HeroInfo Hero = hero;
    public float Damage = damage;

    public void ResetDamage() => Damage = 0;

    /// <summary>
    /// Writes the hero's ID only.
    /// </summary>
    public JObject toJosn() => new() { { "Hero", Hero.Data.ID }, { "Damage", Damage } };
}
