/*
 * Pairs a hero with a resettable damage figure and exports both as JSON.
 */
namespace Game;

/// <summary>What one hero has dealt.</summary>
public class HeroDamageStatis(HeroInfo hero, float damage)
{
    public HeroInfo Hero = hero;
    public float Damage = damage;

    public void ResetDamage() => Damage = 0;

    /// <summary>
    /// Only the ID stands for the hero here.
    /// </summary>
    public JObject toJosn() => new() { { "Hero", Hero.Data.ID }, { "Damage", Damage } };
}
