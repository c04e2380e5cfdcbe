/*
 * Tests skill parts that stun, repel, silence or grant immunity, and those that spread damage and
 * cures over time. The constructor gives the enemy a toughness of 20, so a control effect of 10
 * seconds is expected to last 8. Most tests cast a part as the hero, call Affect on the enemy and
 * read the resulting buff or component. Many rows come in pairs, one that meets a part's condition
 * and one that does not.
 */
using Game;
using GameClient;

namespace Tests.Battle;

/// <summary>Parts that control fighters, make them immune, or hurt and heal them for a while.</summary>
public class ControlTests : SkillTest
{
    CharacterBuff Buffs => enemy.characterBuff;

    public ControlTests() => (enemy.Tough, enemy.OriginTough) = (20, 20); // This toughness shortens effects by a fifth.

    /// <summary>Checks how long a part stuns a low-level male fighter.</summary>
    [Theory]
    [InlineData("", 8)]
    [InlineData(" enableLevelControl='true' hitLevel='10' hitRate='1'", 8)]
    [InlineData(" enableLevelControl='true' hitLevel='-99' hitRate='1'", 0)]
    [InlineData("BySkillArg Arg='arg 0' ValueToFaint='2' enableLevelControl='true' hitLevel='-99' hitRate='1'", 8)]
    [InlineData("BySkillArg Arg='arg 0' ValueToFaint='3'", 0)]
    [InlineData("HaveAChance rate='99'", 8)]
    [InlineData("HaveAChance rate='-1'", 0)]
    [InlineData("ToSpecificEthnic EthnicType='Human'", 8)]
    [InlineData("ToSpecificEthnic EthnicType='Monster'", 0)]
    [InlineData("ToSpecificEthnicBySkillArg EthnicType='Monster'", 0)]
    [InlineData("ToSpecificEthnicBySkillArg EthnicType='Monster' Arg='1'", 8)]
    [InlineData("ToSpecificEthnicWithExtraTime EthnicType='Human' ExtraTime='5'", 12)]
    [InlineData("ToSpecificEthnicWithExtraTime EthnicType='Monster' ExtraTime='5'", 8)]
    [InlineData("ToSpecificSex IsGirl='true'", 0)]
    [InlineData("ToSpecificSex", 8)]
    public void Who_is_meant_faints(string part, float time)
    {
        // Makes the enemy a human, which the rows for EthnicType and IsGirl depend on.
        enemy.characterState.heroInfo = Battle.Heroes.Make(EthincType.Human, 1);
        // The 2 is the skill argument that 'arg 0' refers to, so ValueToFaint='2' is met and '3'
        // is not. Extra time is added before toughness applies: (10 + 5) * .8 = 12. A hitLevel of
        // -99 misses, except in BySkillArg, where the met argument decides.
        var skill = Cast(Skill($"<SkillBuffFaint{part} faintTime='10' />"), null, null, 2);
        skill.Affect(default, enemy);
        Assert.Equal(time, Buffs.buffFaint.time);
        // A faint still running would hide whether the second attempt was refused.
        Buffs.buffFaint.Stop();
        BuffImmunityControl.ImmunityControl(enemy, 99, "", 0);
        skill.Affect(default, enemy);
        Assert.False(Buffs.buffFaint.isAffect);
    }

    [Fact]
    public void A_critical_hit_overcomes_any_level()
    {
        // Makes the hit critical. The same hitLevel of -99 fails without it.
        hero.characterAttack.Critical = 1000;
        Cast(Skill("<SkillBuffFaint faintTime='10' enableLevelControl='true' hitLevel='-99' hitRate='1' />")).Affect(default, enemy);
        Assert.True(Buffs.buffFaint.isAffect);
    }

    /// <summary>
    /// Holds a part, what to read from the enemy's buffs and the value expected. The stronger
    /// immunity of 60 replaces the 20 given beforehand, whereas RemoveBuff takes the immunity and
    /// leaves the lowered power, and RemoveDebuff does the reverse. Silence lasts 10 * .8 = 8, or
    /// (10 + 5) * .8 = 12 with the extension. The tuples hold floats, as a boxed tuple of ints does
    /// not equal one of floats.
    /// </summary>
    public static TheoryData<string, Func<CharacterBuff, object>, object> Kinds => new()
    {
        { "BuffStun", b => b.BuffStun.time == b.characterState.StunClip!.Length, true },
        { "BuffStun hitLevel='-99' hitRate='1'", b => b.BuffStun.isAffect, false },
        { "BuffRepel repelTime='2'", b => (b.buffRepel.direction, b.buffRepel.time, b.buffRepel.Fly), (new Vector3(3, 0), 2f, true) },
        { "BuffRepel repelTime='2' repelDirType='FromSkill' Fly='false'", b => (b.buffRepel.direction.X, b.buffRepel.Fly), (3f, false) },
        { "BuffRepel repelTime='2' HitLifePercent='.5' HitLifeRate='9'", b => b.buffRepel.isAffect, false },
        { "BuffSprint speed='9'", b => b.buffSprint.wallPos, new Vector3(0, 0, 100) },
        { "BuffSprint speed='-9'", b => (b.buffSprint.wallPos, b.buffSprint.direction), (new Vector3(0, 0, -5), Vector3.Forward) },
        { "BuffSarcasm time='10'", b => (b.buffSarcasm.source!.Object.Name, b.buffSarcasm.time), ("hero", 8f) },
        { "BuffImmunity time='10' immunityLevel='60' ReduceDamage='5'", b => (b.buffImmunity.value, b.buffImmunity.reduceDamage), (60f, 5f) },
        { "BuffImmunityBySpecialArg time='10' immunityLevel='60' Arg='.9'", b => b.buffImmunity.value, 20f },
        { "BuffImmunityControl Time='10'", b => b.BuffImmunityControl.time, 10f },
        { "BreakImmunity", b => b.buffImmunity.isAffect, false },
        { "BreakImmunityBySkillArg Arg='1' ArgValue='2'", b => b.buffImmunity.isAffect, true },
        { "RemoveBuff", b => (b.buffImmunity.value, b.buffPower.value), (0f, -5f) },
        { "RemoveDebuff", b => (b.buffImmunity.value, b.buffPower.value), (20f, 0f) },
        { "AddSimpleDisableCureBuff time='10'", b => b.characterHealth.disableCure, true },
        { "AddSimpleDisableImmunityBuff", b => b.buffImmunity.isAffect, false },
        { "AddSimpleDisableImmunityBuff time='10'", b => b.disableImmunity, true },
        { "AddSimpleReboundBuff time='10' percent='50'", b => b.Object.Get<SimpleReboundBuff>()!.percent, 50f },
        { "AddSimpleSlienceBuff time='10'", b => b.Object.Get<SimpleSilenceBuff>()!.time, 8f },
        { "AddSimpleSlienceBuffHaveAChance time='10' argChance='100'", b => b.characterSkill.silent, true },
        { "AddSimpleSlienceBuffHaveAChance time='10' argChance='0'", b => b.characterSkill.silent, false },
        { "AddSimpleSlienceBuffWithSpeSkillImmunity time='10' extendTime='5'", b => b.Object.Get<SimpleSilenceBuff>()!.time, 12f },
    };

    [Theory]
    [MemberData(nameof(Kinds))]
    public void Each_part_does_its_own(string part, Func<CharacterBuff, object> state, object expected)
    {
        // Every row starts with an immunity of 20, a power lowered by 5 and an immunity to special
        // skills, all lasting 99, so the parts have something to break, remove or react to.
        BuffImmunity.Immunity(enemy, 99, 20, 0, "", 0);
        BuffPower.ChangePower(enemy, 99, -5, "", 0);
        Buffs.BuffSpecialSkillImmunity.Start(99, 0);
        // The wall is 2 deep and centred at -6, so its near face lies at -5, where the sprint with
        // speed -9 has to stop. The other way is free and the sprint may reach 100.
        Template.Read("<BoxCollider name='wall' layer='wall' size='9 9 2'/>", "wall.xml").Clone(new(0, 0, -6), Quaternion.Identity);
        var skill = Cast(Skill($"<Skill{part} />"));
        skill.skillInfo.position = new(0, 7, 4);
        skill.Affect(default, enemy);
        Frames(2);
        Assert.Equal(expected, state(Buffs));
    }

    /// <summary>Checks the number of damage ticks and their duration.</summary>
    [Theory]
    [InlineData("Damage interval='2'", 2, 4)]
    [InlineData("Damage interval='2' customSeparate='true' separate='7'", 7, 4)]
    [InlineData("DamageHaveAChance interval='2' rate='-1'", 0, 0)]
    [InlineData("DamageToSpecificEthnic interval='2' EthnicType='Human'", 0, 0)]
    [InlineData("DamageToSpecificEthnicWithExtraTime interval='1' EthnicType='None' ExtraTime='5'", 5, 8)]
    [InlineData("DamageToSpecificEthnicWithExtraTime interval='1' EthnicType='Human' ExtraTime='5'", 5, 4)]
    [InlineData("DamageOrCure damageRate='100'", 5, 4)]
    [InlineData("DamageOrCure damageRate='100' interval='9'", 1, 4)]
    [InlineData("DamageOrCure damageRate='0'", 0, 0)]
    [InlineData("Cure interval='1' separate='3'", 3, 5)]
    [InlineData("Cure_EarnFromSkillArg interval='1' earing='2'", 1, 5)]
    public void Damage_and_cures_come_in_shares(string part, int shares, float time)
    {
        // The number of shares is the 5 seconds divided by the interval, rounded down: 2 for an
        // interval of 2, and still 1 for 9. Toughness and extra time do not alter it: (5 + 5) * .8
        // gives 8 seconds, but still 5 shares. Cures keep their full 5 seconds, as toughness
        // shortens only the damage.
        var skill = Cast(Skill($"<SkillBuffHold{part} time='5' />"));
        Frames(3);
        skill.Affect(default, enemy);
        // A row fills at most one of the two lists, so the sums are the values of that one buff,
        // or 0 if none took hold.
        Assert.Equal((shares, time), (Buffs.buffHoldDamages.Sum(buff => buff.damageSeparate) + Buffs.buffHoldCures.Sum(buff => buff.damageSeparate),
            Buffs.buffHoldDamages.Sum(buff => buff.time) + Buffs.buffHoldCures.Sum(buff => buff.time)));
        // Only the row with 'earing' carries earnings. Assert.All passes on an empty list, so rows
        // without a cure are not affected.
        Assert.All(Buffs.buffHoldCures, buff => Assert.Equal(part.Contains("earing") ? 2 : 0, buff.earning));
    }

    [Theory]
    [InlineData("", false, 890)]
    [InlineData("ByImmunity", true, 780)]
    public void A_blow_is_thrown_back_once(string part, bool immune, float left)
    {
        var template = Skill($"<SkillBuffReboundDamage{part} percent='50' reboundDamage='10' />");
        // This use is over before the blow, so it must not throw anything back. If it still
        // listened, the enemy would lose more than one rebound.
        Cast(template).Despawn();
        var skill = Cast(template);
        // The enemy carries the same rebound, so a returned blow that could be returned again
        // would take further life. Without immunity the enemy loses 200 * .5 + 10 = 110 and keeps
        // 890.
        Cast(template, enemy, hero);
        (hero.HPMax, hero.HP) = (1000, 1000);
        if (immune)
            BuffImmunity.Immunity(hero, 99, 50, 0, "", 0);
        enemy.HP = 1000;
        hero.Damage(false, immune ? 1680 : 200, false, enemy, !immune);
        Assert.Equal(left, enemy.HP);
        // With the skill gone, the same blow must cost the enemy nothing more.
        skill.Despawn();
        hero.HP = 1000;
        hero.Damage(false, 200, false, enemy, true);
        Assert.Equal(left, enemy.HP);
    }
}
