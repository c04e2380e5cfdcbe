/*
 * Casts skills built from single damage parts and compares what the enemy loses with numbers
 * worked out by hand. The constructor gives both fighters the same life and armour and hooks a
 * running sum, dealt, to the enemy's doHurt; tests with several hits set it back to zero before
 * the hits they want to tell apart. A skill strikes by itself when SkillAffectTargetAtSpawn is
 * among its parts, and otherwise through a call of Affect. The tests of growth and counting
 * despawn a skill and cast its template again, to see what the reused copy remembers.
 */
using Game;

namespace Tests.Battle;

/// <summary>Without armour the formula gives 1.2 times the power, plus or minus 5%.</summary>
public class DamageTests : SkillTest
{
    /// <summary>
    /// Adds up over several hits until a test resets it. xUnit makes a new instance for each row,
    /// so it starts at zero there.
    /// </summary>
    float dealt;

    public DamageTests()
    {
        // Current, maximum and lost life differ, so that 10 per cent of them tell the modes apart:
        // 800, 1000 and 200.
        foreach (var fighter in (CharacterHealth[])[hero, enemy])
            (fighter.HPMax, fighter.HP, fighter.Armor, fighter.originArmor) = (10000, 8000, 200, 300);
        // Has to follow the loop, which sets 8000. It leaves 9000 points of room, so the largest
        // cure, 2600, isn't cut off, and the gain is measured from here.
        hero.HP = 1000;
        // Powers in the settings are per cent of this: 1000 gives 1000 points, and 1200 with the
        // factor of the formula.
        hero.characterAttack.Power = 100;
        enemy.doHurt += (_, damage, _, _, _) => dealt += damage;
    }

    /// <summary>What one use does to the enemy and to the user's own life.</summary>
    [Theory]
    [InlineData("DamageSimple damagePower='1000'", 1200, 0)]
    [InlineData("DamageSimple damagePower='1000' damageSeparate='3'", 400, 0)]
    [InlineData("DamageAverage damagePower='1000'", 1200, 0)]
    [InlineData("DamageBaseOnHp mode='Max' Pct='10'", 1000, 0)]
    [InlineData("DamageBaseOnHp mode='Current' Pct='10' IsExtra='true'", 800, 0)]
    [InlineData("DamageBaseOnHp mode='LostHp' Pct='10' MaxDamage='150'", 150, 0)]
    [InlineData("DamageBaseOnHp Pct='10' MaxDamage='arg 3'", 0, 0)]
    [InlineData("DamageSimpleWithHp damagePower='1000' Pct='10'", 2200, 0)]
    [InlineData("CureWhenDamageWithHpWithSkillEarning damagePower='1000' Pct='10' MaxDamage='0' Earning='1' CurePct='50'", 2400, 1200)]
    [InlineData("CureWhenDamageWithHpWithSkillEarning damagePower='1000' Pct='10' MaxDamage='-1' CurePct='50'", 2200, 1100)]
    [InlineData("DamageDelay damagePower='1000' delayTime='.5'", 1200, 0)]
    [InlineData("DamageDelay damagePower='1000' delayTime='1.5'", 0, 0)]
    [InlineData("DamageBaseOnArmor pct='50' delayTime='.5'", 100, 0)]
    [InlineData("DamageSimpleWithArmorEarning damagePower='1000' Pct='50' Earning='50'", 1400, 0)]
    [InlineData("DamageSimpleWithImprove damagePower='1000' Percent='50' Value='100'", 1900, 0)]
    [InlineData("DamageSimpleWithSpecialShow damagePower='1000000'", 500000, 0)]
    [InlineData("DamageVampirism damagePower='1000' VampPct='50' VampValue='100'", 1200, 700)]
    [InlineData("DamageVampirism damagePower='1000' DamPctBaseOnHpMax='5' VampPct='50' VampValue='100'", 5000, 2600)]
    [InlineData("CureWhenDamageTarget damagePower='1000' CurePct='50'", 1200, 600)]
    [InlineData("ExtraDamage DamagePower='1000' Percent='50' ExtraValue='100' DamageSeparate='2'", 350, 0)]
    [InlineData("ExtraDamageByArmor Percent='50'", 100, 0)]
    [InlineData("ExtraDamageByHitCount ExtraValue='100' ExtraDamagePerHit='50' Mul='3'", 250, 0)]
    [InlineData("ExtraDamageByHp Percent='5'", 500, 0)]
    [InlineData("ExtraDamageByHp Percent='5' MaxDamage='200'", 200, 0)]
    [InlineData("ExtraDamageToSpecificEthnic ExtraValue='100'", 100, 0)]
    [InlineData("ExtraDamageToSpecificEthnic ExtraValue='100' EthnicType='Human'", 0, 0)]
    [InlineData("ExtraDamageToSpecificEthnicBySkillArg ExtraValue='100' Arg='1.0000005'", 100, 0)]
    [InlineData("ExtraDamageToSpecificEthnicBySkillArg ExtraValue='100' Arg='1.00001'", 0, 0)]
    [InlineData("ExtraDamageToSpecificSex ExtraValue='100'", 100, 0)]
    [InlineData("ExtraDamageToSpecificSex ExtraValue='100' IsGirl='true'", 0, 0)]
    [InlineData("ExtraDamageToWhosPhysicsArmorReduced ExtraValue='100'", 100, 0)]
    [InlineData("ExtraDamageWhenCritical ExtraValue='100'", 0, 0)]
    [InlineData("ExtraDamageWithSwitch ExtraValue='100'", 0, 0)]
    [InlineData("ExtraDamageToTargetAndSelf ExtraValue='100'", 100, -100)]
    public void Each_part_deals_its_own(string part, float damage, float gain)
    {
        // The first two nulls leave user and target to their defaults and the other four become
        // the skill's arguments, so 'arg 3' names an argument that exists but holds no number.
        Cast(Skill($"<SkillAffectTargetAtSpawn/><Skill{part}/>"), null, null, null, null, null);
        // Long enough for a delay of .5 and too short for one of 1.5, whose row therefore expects
        // nothing.
        Seconds(1);
        if (part.Contains("arg 3"))
            TakeError();
        // The tolerance is the spread of the formula. Where 0 is expected it is 0 too, so even the
        // smallest hit fails the row.
        Assert.Equal(damage, dealt, damage * .05f);
        // The row that also hurts the user has a gain of -100, and a tolerance must not be
        // negative.
        Assert.Equal(gain, hero.HP - 1000, Math.Abs(gain) * .05f);
    }

    [Theory]
    [InlineData("DamageSimple damageSeparate='2'", 2500)]
    [InlineData("DamageSimpleWithImprove damageSeparate='2'", 5000)]
    public void Some_take_a_part_of_the_whole_life(string part, float damage)
    {
        var template = Skill($"<Skill{part}/>");
        // Spawned by hand because DirectDamagePercentage has to be set in the skill's info. The
        // info names no target, so Affect brings the enemy.
        var skill = SkillBase.SpawnSkill(template, new([], default) { user = hero, DirectDamagePercentage = true }, true);
        skill.Affect(default, enemy);
        IgnoreErrors();
        // Compared without a tolerance: a share of the 10000 points of life has no random spread.
        Assert.Equal(damage, dealt);
    }

    /// <summary>Two hits in each of four uses of one copy.</summary>
    [Fact]
    public void Some_grow_with_each_use_up_to_a_bound()
    {
        var template = Skill("<SkillDamageSimpleGrowing DamagePower='1000' GrowthPct='50' MaxGrowthLevel='2'/>");
        // Growth counts uses and not hits: both hits of the second use have the factor 1.5. If it
        // grew by hits, the first use would already give 1200 + 1800 instead of 2400.
        foreach (var expected in (float[])[1, 1.5f, 2, 2])
        {
            dealt = 0;
            // Without this the enemy would run out of life, as the first three uses alone take
            // 2400 + 3600 + 4800 = 10800.
            enemy.HP = 10000;
            var skill = Cast(template);
            skill.Affect(default, enemy);
            skill.Affect(default, enemy);
            // Gives the copy back, so that the next Cast of the template takes it up again with
            // its growth.
            skill.Despawn();
            Assert.Equal(2400 * expected, dealt, 2400 * expected * .05f);
        }
    }

    [Fact]
    public void Every_third_attack_strikes_through_immunity()
    {
        BuffImmunity.Immunity(enemy, 99, 100, 0, "", 0);
        var skill = Cast(Skill("<SkillDamageDirectByAttackCount damagePower='1000' DirectCount='3'/>"));
        // Lets the skill hook itself to DoAttack, which is called below without a check for null.
        Frames();
        var through = "";
        for (var attack = 1; attack <= 7; attack++)
        {
            hero.characterAttack.DoAttack!();
            dealt = 0;
            skill.Affect(default, enemy);
            // Collects the numbers of the attacks that got through, so hits at the third and the
            // sixth give "36".
            through += dealt > 0 ? attack : "";
        }
        Assert.Equal("36", through);
    }

    /// <summary>Skills are pooled: the copy that one fighter has used serves another next, or the same hero's next fight.</summary>
    [Fact]
    public void A_fighter_starts_with_a_skill_that_has_not_grown_and_counts_his_own_attacks()
    {
        var growing = Skill("<SkillAffectTargetAtSpawn/><SkillDamageSimpleGrowing DamagePower='1000' GrowthPct='50'/>");
        var counting = Skill("<SkillAffectTargetAtSpawn/><SkillDamageDirectByAttackCount damagePower='1000' DirectCount='3'/>");
        foreach (var user in (CharacterHealth[])[hero, Named("second", Fighter(Heroes))])
        {
            user.characterAttack.Power = 100;
            foreach (var factor in (float[])[1, 1.5f, 2])
                Assert.Equal(1200 * factor, Use(growing, user), 60 * factor);
            // Comes after the growing hits, which it would have swallowed, and is stopped at the
            // end of the round for the next user's sake.
            BuffImmunity.Immunity(enemy, 99, 100, 0, "", 0);
            var through = "";
            // Seven leaves the count one past a multiple of three. If it passed on to the second
            // user, his second and fifth attacks would get through and give "25".
            for (var attack = 1; attack <= 7; attack++)
            {
                user.characterAttack.DoAttack!();
                through += Use(counting, user) > 0 ? attack : "";
            }
            Assert.Equal("36", through);
            enemy.characterBuff.buffImmunity.Stop();
        }
    }

    /// <summary>
    /// Makes one complete use: the enemy gets his full life back, the skill strikes at spawn, and
    /// the copy is despawned at once so that the next call meets it again.
    /// </summary>
    float Use(SkillBase template, CharacterCom user)
    {
        dealt = 0;
        enemy.HP = 10000;
        Cast(template, user).Despawn();
        return dealt;
    }

    [Fact]
    public void The_weakest_is_hit_instead_of_the_target()
    {
        var weak = Named("weak", Fighter(Enemies, new(9, 0), 500));
        var skill = Cast(Skill("<SkillExtraDamageToWhoLowestHp ExtraValue='100'/>"));
        skill.Affect(default, enemy);
        // Affect names the enemy with his 8000 points, but the 100 points go to the one with 500,
        // and doHurt of the enemy stays silent.
        Assert.Equal((0, 400), (dealt, weak.HP));
    }

    [Fact]
    public void A_switched_hit_falls_once()
    {
        var skill = Cast(Skill("<SkillExtraDamageWithSwitch ExtraValue='100' Enable='true'/>"));
        skill.Affect(default, enemy);
        skill.Affect(default, enemy);
        // The first hit uses up the switch, so the second adds nothing to the 100.
        Assert.Equal(100, dealt);
    }
}
