using Game;

namespace Tests.Battle;

public class HitScaleTests : BattleTest
{
    readonly CharacterHealth hero, enemy;

    public HitScaleTests()
    {
        (hero, enemy) = (Fighter(CharacterUnion.Union_2, life: 1000), Fighter(CharacterUnion.Union_4, new(3, 0), 1e6f));
        Hit(enemy, hero, 100);
    }

    static void Hit(CharacterHealth victim, CharacterHealth murderer, float damage, bool critical = false) =>
        victim.Damage(critical, damage, false, murderer, true);

    /// <summary>The hero usually does 100 damage.</summary>
    [Theory]
    [InlineData(true, 100, false, .45f)]
    [InlineData(true, 100, true, .6f)]
    [InlineData(true, 600, false, 1)]
    [InlineData(true, 200000, false, 1)]
    [InlineData(true, float.PositiveInfinity, false, 1)]
    [InlineData(false, 30, false, .5f)]
    [InlineData(false, 150, false, 1)]
    public void Hits_weigh_by_life_and_by_what_is_usual(bool byHero, float damage, bool critical, float weight)
    {
        var (victim, murderer) = byHero ? (enemy, hero) : (hero, enemy);
        Hit(victim, murderer, damage, critical);
        Assert.Equal(weight, victim.HitWeight, .05f);
    }
}
