/*
 * Tests skill parts that draw their strength from the enemies' artifact or from the number of
 * fighters on each side. xUnit builds a new instance for every case, so the constructor puts the
 * artifact back before each one. Use casts a part as the enemy and applies it by hand, after which
 * the tests read life, armour and immunity. Faints does the same for a chosen user and target, and
 * clears the stun again.
 */
using Game;
using GameClient;

namespace Tests.Battle;

/// <summary>The enemies' artifact has an attack of 200 and an armour of 40; one of them uses it.</summary>
public class ArtifactTests : SkillTest
{
    public ArtifactTests() =>
        Client.Game.EnemyArtifact = new(new ArtifactData(new PrimaryAttr { Attack = 200, Armor = 40 }));

    void Use(string part, CharacterCom on)
    {
        var skill = Cast(Skill($"<Skill{part}/>"), enemy, hero);
        skill.Affect(default, on);
    }

    /// <summary>Checks the life left to a hero who had 500 of 1000, with and without the artifact.</summary>
    [Theory]
    [InlineData("ArtifactDamagePhysic damageBasic='50' damageGrowth='1.5'", 150, 500)]
    [InlineData("ArtifactDamageMagic damageBasic='50' damageGrowth='1.5'", 150, 500)]
    [InlineData("ArtifactCure damageBasic='50' damageGrowth='1.5'", 850, 500)]
    [InlineData("ArtifactKill damagePercent='50'", 500, 500)]
    [InlineData("ArtifactKill damagePercent='51'", 0, 500)]
    public void Artifacts_hurt_and_cure(string part, float with, float without)
    {
        // The pass with the artifact comes first because the loop takes the artifact away and does
        // not put it back. With it the amount is 50 + 1.5 * 200 = 350, so 500 falls to 150 or
        // rises to 850.
        foreach (var expected in (float[])[with, without])
        {
            (hero.HPMax, hero.HP) = (1000, 500);
            if (expected == without)
                Client.Game.EnemyArtifact = null;
            Use(part, hero);
            Assert.Equal(expected, hero.HP);
            // A killed hero ends the row, so the second pass is not tried on the dead.
            if (!hero.isAlive)
                break;
        }
    }

    [Theory]
    [InlineData("Physics")]
    [InlineData("Magic")]
    public void Artifacts_protect_for_the_rest_of_the_fight(string kind)
    {
        var armor = enemy.Armor;
        Use($"BuffArtifact{kind}Armor damageGrowth='.5'", enemy);
        Use("BuffArtifactImmunity damageBasic='20' damageGrowth='.1' time='9'", enemy);
        // Five seconds lie within the immunity's 9, while the armour part names no time and must
        // still hold.
        Seconds(5);
        Assert.Equal((armor + 40, 20, 20), (enemy.Armor, enemy.characterBuff.buffImmunity.value, enemy.characterBuff.buffImmunity.reduceDamage));
    }

    /// <summary>Checks whether an opponent stuns a hero, and whether a hero stuns an opponent.</summary>
    [Theory]
    [InlineData(3, 2, true, false, false, false)]
    [InlineData(2, 2, false, false, true, true)]
    [InlineData(2, 3, false, true, true, true)]
    public void Numbers_decide_who_faints(int heroes, int opponents, bool hero, bool opponent, bool hero2, bool opponent2)
    {
        for (var i = 0; i < heroes; i++)
            Hero.HeroList[i] = Hero.SetPrefabToHero(Fighter(Heroes).Object, i);
        for (var i = 0; i < opponents; i++)
            Game.Enemy.SetPrefabToEnemy(Fighter(Enemies).Object);
        // ArtifactFaint works when the target's side outnumbers the user's: with 3 heroes against
        // 2 the enemy stuns a hero, but not the reverse.
        Assert.Equal((hero, opponent), (Faints("ArtifactFaint", enemy, this.hero), Faints("ArtifactFaint", this.hero, enemy)));
        // BuffArtifactFaint gives both users the same result: no stun with 3 heroes against 2, a
        // stun in the other rows.
        Assert.Equal((hero2, opponent2), (Faints("BuffArtifactFaint", enemy, this.hero), Faints("BuffArtifactFaint", this.hero, enemy)));
    }

    bool Faints(string part, CharacterHealth user, CharacterHealth on)
    {
        Cast(Skill($"<Skill{part} faintTime='1' buffEffect=''/>"), user, on).Affect(default, on);
        var faints = on.characterBuff.buffFaint.isAffect;
        // Without this stop, the next call on the same fighter would find the old stun and report
        // it as its own.
        on.characterBuff.buffFaint.Stop();
        return faints;
    }
}
