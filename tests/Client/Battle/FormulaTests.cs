using Game;
using GameClient;

namespace Tests.Battle;

public class FormulaTests : BattleTest
{
    [Theory]
    [InlineData(EthincType.Human, EthincType.Immortal, false, false, 360f * 360 / (360 + 216 * 1.5f))] // Restrained, so armour counts.
    [InlineData(EthincType.Human, EthincType.Human, false, false, 360)]
    [InlineData(EthincType.Human, EthincType.Monster, false, false, 360)]
    [InlineData(EthincType.None, EthincType.Immortal, false, false, 360)]
    [InlineData(EthincType.Monster, EthincType.Human, false, true, 360)] // A direct hit.
    [InlineData(EthincType.Human, EthincType.Human, true, false, 360 * 1.7f)]
    public void Damage_follows_from_power_people_and_armour(EthincType attacker, EthincType target, bool critical, bool direct, float expected)
    {
        CharacterHealth a = Fighter(CharacterUnion.Union_2, people: attacker), b = Fighter(CharacterUnion.Union_4, people: target);
        (a.characterAttack.Power, a.characterAttack.DeArmor, a.characterAttack.CriticalLv) = (200, 10, 5);
        (b.Armor, b.See) = (300, 3);
        RandomStream.Rules.Seed(7);
        var spread = RandomStream.Rules.Range(.95f, 1.05f);
        RandomStream.Rules.Seed(7);
        Assert.Equal(expected * spread, GameFormula.CalcDamage(critical, a, 1, 100, b, direct), .001f);
        Assert.Equal(0, GameFormula.CalcDamage(critical, a, 0, 0, b, direct));
    }

    [Fact]
    public void Critical_hits_always_land_and_draw_once()
    {
        CharacterHealth a = Fighter(CharacterUnion.Union_2), b = Fighter(CharacterUnion.Union_4, level: 3);
        (a.characterAttack.Critical, b.dodge) = (1000, 1000);
        RandomStream.Rules.Seed(7);
        Assert.True(GameFormula.CalcHitRate(a, b, out var critical) && critical);
        var next = RandomStream.Rules.Value;
        RandomStream.Rules.Seed(7);
        Assert.NotEqual(next, RandomStream.Rules.Value);
        Assert.Equal(next, RandomStream.Rules.Value);

        b.DeCritical = 2000;
        Assert.False(GameFormula.CalcHitRate(a, b, out critical) || critical);
        b.dodge = -20; // 1 + .2 for dodge - .1 for two levels.
        Assert.True(GameFormula.CalcHitRate(a, b, out critical) && !critical);
    }

    [Fact]
    public void Toughness_and_level_resist_control()
    {
        var target = Fighter(CharacterUnion.Union_4, life: 200, level: 10);
        Assert.Equal(1, GameFormula.CalcTough(target, true));
        target.Tough = 20;
        Assert.Equal((.8f, .8f), (GameFormula.CalcTough(target, true), GameFormula.CalcTough(target, false)));
        target.Tough = 1000;
        Assert.Equal((.5f, .7f), (GameFormula.CalcTough(target, true), GameFormula.CalcTough(target, false)));

        Assert.True(GameFormula.CalcControlSkillLevelHit(target, 9.5f, 100));
        Assert.False(GameFormula.CalcControlSkillLevelHit(target, 9, 100));
        target.HP = 100;
        Assert.True(GameFormula.CalcControlSkillLifeHit(target, .5f, 100));
        Assert.False(GameFormula.CalcControlSkillLifeHit(target, .4f, 100));
    }
}
