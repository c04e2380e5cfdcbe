/*
 * Tests the parts that change a fighter's numbers for a time, for as long as a skill lasts, or for
 * a whole side. The constructor gives both fighters base numbers of 100, so that a change of 10%
 * plus 5 comes to 15. The tests cast a part through the helpers of SkillTest, then read the buff
 * or the number itself. Parts bound to a skill take effect with the cast and end with Despawn,
 * while the others are applied through Affect.
 */
using Game;

namespace Tests.Battle;

/// <summary>Parts that raise and lower a fighter's numbers.</summary>
public class AttributeTests : SkillTest
{
    /// <summary>
    /// The parts spell their attributes differently, hence three variants. Each ends in the bare
    /// name of the attribute that picks the direction, and the test appends its value, so it has to
    /// stay last.
    /// </summary>
    const string Lower = "time='10' pct='10' value='5' add", Upper = "Time='10' Pct='10' Value='5' Add", Percent = "Time='10' Percent='10' Value='5' Add";

    public AttributeTests()
    {
        foreach (var c in new[] { hero, enemy })
        {
            var (attack, health) = (c.characterAttack, c.characterHealth);
            attack.originPower = attack.originAttackSpeed = attack.originCritical = attack.OriginHit = attack.OriginDeArmor = 100;
            health.originArmor = health.originDodge = health.originVampire = c.characterControl.originMoveSpeed = 100;
            // Sets the current running speed to the same 100 as the base speed, so that shares of
            // either agree.
            c.characterControl.RunAt(100);
        }
        enemy.characterControl.agent.Active = true; // The agent's speed cannot be set while it is disabled.
    }

    /// <summary>
    /// Holds the part, its settings, the buff that it fills and the size of the change. Most rows
    /// take 10% of a base of 100 plus 5. AttackPower without isOriginPower takes the current 200
    /// instead, giving 20 + 5 = 25, and Tough takes 50, giving 5 + 5 = 10. The row for Human
    /// expects a time without the extra 9, as the enemy is of another kind.
    /// </summary>
    public static TheoryData<string, string, Func<CharacterBuff, BuffBaseOverlayWithEffect>, float> Kinds => new()
    {
        { "AttackPower", Lower, b => b.buffPower, 15 },
        { "AttackPower isOriginPower='false'", Lower, b => b.buffPower, 25 },
        { "AttackSpeed", Lower, b => b.buffAttackSpeed, 15 },
        { "Critical", Lower, b => b.buffCritical, 15 },
        { "CriticalLv", Percent, b => b.BuffCriticalLv, 25 },
        { "DeCritical", Lower, b => b.buffDeCritical, 15 },
        { "DeDamage", Percent, b => b.buffDeDamage, 25 },
        { "Dodge", Lower, b => b.buffDodge, 15 },
        { "Hit", Upper, b => b.buffHit, 15 },
        { "MagicArmor", Lower, b => b.buffChangeDefense, 15 },
        { "PhysicsArmor", Lower, b => b.buffChangeDefense, 15 },
        { "MagicDeArmor", Upper, b => b.buffDeArmor, 15 },
        { "PhysicsDeArmor", Upper, b => b.buffDeArmor, 15 },
        { "Tough", Percent, b => b.BuffTough, 10 },
        { "Vampire", Lower, b => b.BuffVampire, 15 },
        { "MoveSpeed", Lower, b => b.buffMoveSpeed, 15 },
        { "MoveSpeedToSpecificEthnicWithExtraTime EthnicType='Human' ExtraTime='9'", Lower, b => b.buffMoveSpeed, 15 },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void A_share_and_an_amount_rise_or_fall(string part, string settings, Func<CharacterBuff, BuffBaseOverlayWithEffect> buffOf, float change)
    {
        // The current numbers are set anew in each pass, because shares of them would otherwise
        // start from what the previous pass left.
        foreach (var rises in new[] { true, false })
        {
            (enemy.characterAttack.Power, enemy.characterAttack.CriticalLv, enemy.Tough) = (200, 200, 50);
            Cast(Skill($"<SkillBuff{part} {settings}='{rises}' />")).Affect(default, enemy);
            var buff = buffOf(enemy.characterBuff);
            // Only a lowering is shortened: toughness 50 would leave 5 of 10 seconds, but the
            // limit of 30% leaves 7. Vampire keeps its full time in both directions.
            var time = rises || part == "Vampire" ? 10 : 7; // Toughness shortens the time by at most 30%.
            Assert.Equal((rises ? change : -change, time), (buff.value, buff.time));
            // Ends the buff so that the lowering does not pile up on the raise.
            buff.Stop();
        }
    }

    /// <summary>
    /// The number is the time left on the enemy, with 0 for a part that did not take hold. Immunity
    /// to control stops a slowing but not a quickening, whose extra time gives 10 + 10 = 20.
    /// AddDamage and ReducePower get through and are shortened by 30% to 7. PhysicsArmorWithSwitch
    /// works only with Enable set.
    /// </summary>
    [Theory]
    [InlineData("MoveSpeed time='10' value='5'", 0)]
    [InlineData("MoveSpeed time='10' value='5' add='true'", 10)]
    [InlineData("MoveSpeedToSpecificEthnicWithExtraTime time='10' ExtraTime='10' value='5' add='true'", 20)]
    [InlineData("AddDamage time='10' percent='20' addDamage='3' OnlyAffectMonstor='true'", 0)]
    [InlineData("AddDamage time='10' percent='20' addDamage='3'", 7)]
    [InlineData("ReducePower Time='10' Percent='20' Power='3'", 7)]
    [InlineData("SpeedUpCD time='10' value='50' add='true'", 10)]
    [InlineData("VampireBySufferDamage Time='10' Percent='20'", 10)]
    [InlineData("PhysicsArmorWithSwitch time='10' value='5' add='true'", 0)]
    [InlineData("PhysicsArmorWithSwitch time='10' value='5' add='true' Enable='true'", 10)]
    public void Some_spare_those_who_resist(string part, float time)
    {
        enemy.Tough = 50;
        BuffImmunityControl.ImmunityControl(enemy, 99, "", 0);
        Cast(Skill($"<SkillBuff{part} />")).Affect(default, enemy);
        // The immunity is itself an active buff with a time of 99, so it has to be left out of the
        // sum.
        Assert.Equal(time, enemy.characterBuff.buffs.Where(buff => buff.isAffect && buff is not BuffImmunityControl).Sum(buff => buff.time));
    }

    [Fact]
    public void Whoever_is_bound_stands_where_fighters_run_faster()
    {
        // The speed of 140 lies above the base of 100. Taking 100% of the base away would leave
        // 40, yet a full slowing must bring the fighter down to the lowest speed, .1.
        enemy.characterControl.RunAt(140);
        Cast(Skill("<SkillBuffMoveSpeed time='10' pct='100' />")).Affect(default, enemy);
        Assert.Equal(.1f, enemy.characterControl.agent.Speed);
    }

    public static TheoryData<string, Func<CharacterHealth, float>> Lasting => new()
    {
        { "AttackPower_", c => c.characterAttack.Power - 100 },
        { "Critical_Passive", c => c.characterAttack.Critical - 100 },
        { "Dodge_Passive", c => c.dodge - 100 },
        { "MagicArmor_", c => c.Armor - 100 },
        { "PhysicsArmor_", c => c.Armor - 100 },
        { "MaxHP_Passive", c => c.HPMax - 100 },
        { "MaxHp_Halo", c => c.HPMax - 100 },
        { "AttackPower_Halo_Interval", c => c.characterAttack.Power - 100 },
    };

    [Theory]
    [MemberData(nameof(Lasting))]
    public void What_lasts_ends_with_the_skill(string part, Func<CharacterHealth, float> gain)
    {
        // A trailing underscore stands for two parts, so "Dodge_Passive" is tried alone but
        // "MagicArmor_" as both Passive and Halo.
        var kinds = part.EndsWith('_') ? new[] { part + "Passive", part + "Halo" } : [part];
        foreach (var kind in kinds)
        {
            var template = Skill($"<SkillBuff{kind} pct='10' value='5' add='true' />", "affectUnionType='Ally'");
            // The same template is cast twice, to show that a use leaves nothing behind that would
            // alter the next.
            for (var use = 0; use < 2; use++)
            {
                var skill = Cast(template);
                Assert.Equal(15, gain(hero));
                // A higher maximum must fill up life as well, or the hero would no longer be at
                // full health.
                Assert.Equal(hero.HPMax, hero.HP);
                skill.Despawn();
                Assert.Equal(0, gain(hero));
            }
        }
    }

    [Theory]
    [InlineData("AttackSpeedHalo Value='5' Add='true'", "hero friend late")]
    [InlineData("AttackSpeedHalo Value='5'", "hero late")]
    [InlineData("AddDamageHalo Percent='5' AddDamage='3'", "hero friend late")]
    [InlineData("AddDamageHalo Percent='5' AddDamage='3' OnlyAffectMonstor='true'", "late")]
    [InlineData("ImmunityHalo ImmunityLevel='5' ReduceDamage='3' ExceptSelf='true'", "friend late")]
    [InlineData("HoldCureHalo Power='50' Interval='1' ExceptSelf='true'", "friend late")]
    public void A_halo_lies_on_its_whole_side_whenever_they_come(string part, string expected)
    {
        var (friend, thing) = (Named("friend", Fighter(Heroes)), Named("thing", Fighter(Heroes)));
        thing.Object.Tag = LayerManager.ins.DestructibleThing;
        // Immunity to control keeps the friend out of the slowing halo, the row without Add, but
        // not out of the helpful ones.
        BuffImmunityControl.ImmunityControl(friend, 99, "", 0);
        var skill = Cast(Skill($"<SkillBuff{part} />", "affectUnionType='Ally'"));
        var late = Named("late", Fighter(Heroes));
        // With this data the latecomer is the one fighter whom the OnlyAffectMonstor row reaches.
        late.characterState.heroInfo!.Data = new(9000, late.characterState.heroInfo.Data.Data);
        // The latecomer is announced twice, and the enemy is announced as a hero. Neither may
        // matter: a second layer would fail HasBuff, and the enemy is no ally of the caster.
        foreach (var c in new[] { hero, late, late, enemy })
            GameEvent.Ins.OnCharacterSpawn(CharacterKind.Hero, c);
        Assert.Equal(expected, Affected());
        skill.Despawn();
        // A spawn after the end must not bring the halo back to any of the five.
        GameEvent.Ins.OnCharacterSpawn(CharacterKind.Hero, Fighter(Heroes));
        Assert.Equal("", Affected());

        string Affected() => string.Join(' ', new[] { hero, friend, thing, late, enemy }.Where(HasBuff).Select(c => c.Object.Name));
    }

    /// <summary>
    /// Asks for exactly one layer, so a halo laid twice on the same fighter counts as missing.
    /// Cures over time are kept in a list of their own and count while they are not stopped.
    /// </summary>
    static bool HasBuff(CharacterHealth c) => c.characterBuff.buffHoldCures.Any(cure => !cure.isStoped)
        || c.characterBuff.buffs.OfType<BuffBaseOverlayWithEffect>().Any(buff => buff.overlayInfos.Count == 1);

    [Fact]
    public void No_hit_takes_more_than_a_halo_allows()
    {
        var skill = Cast(Skill("<SkillBuffImmunityMaxDamage hurtMax='20' />"));
        GameEvent.Ins.OnCharacterSpawn(CharacterKind.Enemy, enemy);
        // The limit is 20% of 1000 life, so a hit of 500 takes just 200, while one of 150 stays
        // below it and counts in full.
        foreach (var (hit, left) in new[] { (500, 800), (150, 650) })
        {
            enemy.Damage(false, hit, false, hero, true);
            Assert.Equal(left, enemy.HP);
        }
        skill.Despawn();
        enemy.Damage(false, 500, false, hero, true);
        Assert.Equal(150, enemy.HP);
    }
}
