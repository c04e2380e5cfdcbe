/*
 * Tests skill parts that give, take or exchange life. The constructor sets hero and enemy to 400
 * of 1000, leaving room for change both ways, and gives the hero a power of 200. The hero casts,
 * and the part reaches its target through a delay part or a direct call to Affect. The tests then
 * compare the life left and, where it matters, whether the fighter is alive.
 */
using Game;

namespace Tests.Battle;

public class CureTests : SkillTest
{
    public CureTests()
    {
        foreach (var fighter in (CharacterHealth[])[hero, enemy])
            (fighter.HPMax, fighter.HP) = (1000, 400);
        hero.characterAttack.Power = 200;
    }

    /// <summary>Checks the life of target and user afterwards; both start with 400 of 1000.</summary>
    [Theory]
    [InlineData("CureSimple power='100'", 500, 400)]
    [InlineData("CureSimple power='100' CureSelf='true'", 400, 500)]
    [InlineData("CureSimple power='5000'", 1000, 400)]
    [InlineData("CureBaseOnHp power='50' CureType='LostHp'", 700, 400)]
    [InlineData("CureBaseOnHp power='50' CureType='CurrentHp'", 600, 400)]
    [InlineData("CureBaseOnHp power='50' CureSelf='true'", 400, 900)]
    [InlineData("CureByUserMagicAttack powerPct='150' powerFixed='20'", 720, 400)]
    [InlineData("ChangeHP HP='100' Pct='10'", 260, 400)]
    [InlineData("ChangeHP HP='100' Pct='10' Add='true'", 540, 400)]
    [InlineData("ChangeHP HP='5000'", 0, 400)]
    [InlineData("ChangeHP HP='7' IsChange='true'", 7, 400)]
    [InlineData("ChangeHP Pct='10' IsChange='true' ChangeByPct='true'", 40, 400)]
    [InlineData("KillCharacterWhoLowHp HpPct='40'", 400, 400)]
    [InlineData("KillCharacterWhoLowHp HpPct='41'", 0, 400)]
    [InlineData("_KillCharacter", 0, 400)]
    public void Each_part_changes_life_its_own_way(string part, float affected, float user)
    {
        // The delay part applies the other part after .1 seconds, so no call to Affect is needed.
        // The share in CureBaseOnHp is of the lost 600, the current 400 or, by default, the full
        // 1000. The magic cure gives 150% of 200 plus 20 = 320, and ChangeHP moves life by 100 +
        // 10% of 400 = 140.
        Cast(Skill($"<SkillAffectTargetDelay delayTime='.1'/><Skill{part}/>"));
        Seconds(.2f);
        Assert.Equal((affected, user), (enemy.HP, hero.HP));
        // Only the Kill parts end a life: ChangeHP can bring it to 0 and the fighter still counts
        // as alive. The limit is strict, so 400 of 1000 survives 40% but not 41%.
        Assert.Equal(!part.Contains("Kill") || affected > 0, enemy.isAlive);
    }

    [Fact]
    public void Cures_grow_with_each_use_and_show_themselves()
    {
        var template = Skill("<SkillCureSimpleGrowing power='100' growthPct='20' cureEffect='effect/WarnLine'/>");
        // The growth is 20% of the first cure for each earlier use and does not compound: 100,
        // 120, then 140. The count survives Despawn because the casts share one template.
        foreach (var expected in (float[])[500, 620, 760])
        {
            var skill = Cast(template);
            skill.Affect(default, enemy);
            skill.Despawn();
            Assert.Equal(expected, enemy.HP, .01f);
        }
        Assert.Equal(3, Scenes.Find<GameEvent>()!.Object.Child("Effects")!.Place.ChildCount);
    }

    /// <summary>The hero has 100 left, the enemy 400, another one 900 of 1000, and one is dead.</summary>
    [Theory]
    [InlineData(1, false, 900, 100)]
    [InlineData(1, true, 1000, 900)]
    [InlineData(0, false, 900, 100)]
    public void Lives_are_exchanged_with_the_living(float healthiest, bool immune, float mine, float his)
    {
        var other = Named("other", Fighter(Enemies, default, 1000));
        other.HP = 900;
        hero.HP = 100;
        other.characterBuff.BuffSpecialSkillImmunity.isAffect = immune;
        // When the weakest is sought, a dead enemy with no life must be passed over, which leaves
        // the other one.
        if (healthiest == 0)
            enemy.Suicide();
        var skill = Cast(Skill("<SkillChangeHPWithTarget acceptAffectIndex='AffectIndex_2' IsMaxHp='arg 0'/>"), null, null, healthiest);
        // The part accepts only this index, so Affect has to be called with the same one.
        skill.Affect(SkillAffectIndex.AffectIndex_2, hero);
        Assert.Equal((mine, his, "hero"), (hero.HP, other.HP, Affected()));
    }

    [Fact]
    public void An_execution_counts_as_the_life_that_it_took()
    {
        var heard = 0f;
        enemy.doHurt += (_, damage, _, _, _) => heard = damage;
        enemy.HP = 40;
        Cast(Skill("<SkillKillCharacterWhoLowHp HpPct='50'/>")).Affect(default, enemy);
        // The damage reported is the 40 that was left, not the full life.
        Assert.Equal((40, false), (heard, enemy.isAlive));
    }

    [Fact]
    public void Critical_hits_cure_once_for_each_time()
    {
        var skill = Cast(Skill("<SkillVampireBySufferDamageWhenCritical Pct='50'/>"));
        skill.Affect(default, enemy);
        skill.Affect(default, enemy);
        enemy.Damage(false, 100, false, hero, true);
        Assert.Equal(300, enemy.HP);
        // The part was applied twice, and each application gives back 50% of a critical hit: 300 -
        // 100 + 2 * 50 = 300. The plain hit before it gave nothing back.
        enemy.Damage(true, 100, false, hero, true);
        Assert.Equal(300, enemy.HP);
        // A deadly critical hit kills before any cure could save the enemy.
        enemy.Damage(true, 1000, false, hero, true);
        Assert.False(enemy.isAlive);
    }
}
