/*
 * Tests skills that change a fighter rather than deal damage: they rewrite his attack slots, raise
 * the arguments of his other skills, or switch buffs and icons with his life. The constructor
 * fills the slots with a few known numbers, so that what a skill adds or multiplies can be read
 * back. A test that needs attacks or objects in a part sets them on the template before the cast,
 * and then drives the copy by Affect, by the hero's events or by setting his life. Where life
 * decides, frames have to pass before the result is read.
 */
using Game;

namespace Tests.Battle;

public class HeroSkillTests : SkillTest
{
    /// <summary>Stands in for any special attack that a part adds.</summary>
    readonly SkillBase special;

    public HeroSkillTests()
    {
        special = Skill("<SkillCureWhenDamageTarget/>");
        foreach (var fighter in (CharacterHealth[])[hero, enemy])
        {
            // The 7 in the first slot shows whether a skill keeps the arguments it finds, and the
            // empty second slot shows what it adds by itself.
            fighter.characterAttack.AttackSlots = [new() { index = 0, args = [7] }, new() { index = 1, args = [] }];
            // The filled argument is the second in the first slot and the first in the third slot.
            // An index that is off by one meets a null.
            fighter.characterSkill.skillSlots = [new() { args = [null, 100] }, new(), new() { args = [100, null] }];
        }
        (hero.HPMax, hero.HP) = (1000, 1000);
    }

    /// <summary>
    /// Writes the slots as text, with a bar between them. A fighter nobody has touched gives "7|".
    /// </summary>
    static string Args(CharacterHealth fighter) => string.Join('|', fighter.characterAttack.AttackSlots.Select(slot => string.Join(' ', slot.args)));

    /// <summary>
    /// The four arguments count from 0, so 'arg 3' in a setting reads 40. The frame afterwards lets
    /// the copy start before a test calls Affect.
    /// </summary>
    SkillBase Cast(SkillBase template, float earning)
    {
        var skill = SkillBase.SpawnSkill(template, new([1, 2, 3, 40], default) { user = hero, target = enemy, attackEarning = earning, ClientInfo = Battle.Heroes.Skill() }, true);
        Frames();
        return skill;
    }

    /// <summary>Checks the parameters of both attacks afterwards, on the user or on the affected fighter.</summary>
    [Theory]
    [InlineData("SkillErYa03", "ExtraDamage='10' ExtraDamagePerHit='20'", true, "7 10 150 20|10 150 20")]
    [InlineData("SkillHongHaiEr02", "Damage='10'", false, "7 10 150|10 150")]
    [InlineData("SkillShaWuJing03", "Rate='30' Time='2'", false, "7 30 2|30 2")]
    [InlineData("SunWuKongSkill02", "Rate='1' ExtraDamage='2' ArmorReduceTime='3' ArmorReducePercent='arg 3' BuffEffectNode='effect/WarnLine' Buff1EffectNode='effect/WarnLine'", false, "7 1 2 3 40|1 2 3 40")]
    [InlineData("KuiMuLangSkill03", "HpPct='1' AttackCount='2' MaxDamage='3'", false, "7 1 2 3|1 2 3")]
    [InlineData("SkillBenBoErBa03", "HpPct='1' DamagePct='2' MaxDamage='3'", true, "7 1 1.5 2 3|1 1.5 2 3")]
    public void Attacks_become_special(string part, string settings, bool affected, string expected)
    {
        var template = Skill($"<{part} {settings}/>");
        var upgrade = template.Object.Get<SkillUpgradeAttack>()!;
        // The parts name their fields for attacks differently, so they are found by type. Two
        // entries serve the two attack slots.
        foreach (var field in upgrade.GetType().GetFields().Where(field => field.FieldType == typeof(SkillBase[])))
            field.SetValue(upgrade, new[] { special, special });
        // The earning of 1.5 appears among the expected arguments as 150 or as 1.5, depending on
        // the part, and not at all in some rows.
        var skill = Cast(template, 1.5f);
        skill.Affect(default, enemy);
        var (changed, other) = affected ? (enemy, hero) : (hero, enemy);
        // The other fighter is compared as well, so a skill that changes the wrong side, or both,
        // fails.
        Assert.Equal((expected, "7|"), (Args(changed), Args(other)));
        Assert.All(changed.characterAttack.AttackSlots, slot => Assert.Equal(special, slot.skillObject));
    }

    [Fact]
    public void Skills_grow_with_each_call_and_with_each_dodge()
    {
        var skill = Cast(Skill("<SkillXiaoBaiLong01 Percent='20' Skill01DamageArg='arg 1'/><SkillGouDan02 Pct='10' Skill03DamageArg='arg 0' AffectIndex='AffectIndex_3'/>"), 1);
        // Calls through this index come from dodges, and the extra entry tells them from the two
        // direct calls of Affect.
        skill.doSkillAffectDic[SkillAffectIndex.AffectIndex_3] += _ => SkillWitness.Seen.Add("dodge");
        skill.Affect(default, enemy);
        skill.Affect(default, enemy);
        for (var i = 0; i < 3; i++)
            hero.DoDodge!();
        // Growth compounds: two calls give 100 * 1.2 * 1.2 = 144, and three dodges give 100 * 1.1
        // * 1.1 * 1.1 = 133.1.
        Assert.Equal(144, hero.characterSkill.skillSlots[0].args[1]!.Value, .01f);
        Assert.Equal(133.1f, hero.characterSkill.skillSlots[2].args[0]!.Value, .01f);
        Assert.Equal("enemy enemy dodge dodge dodge", Affected());
        skill.Despawn();
        // A delegate without subscribers is null, so this proves that the skill has unhooked
        // itself. A handler left behind would go on raising the arguments.
        Assert.Null(hero.DoDodge);
    }

    [Fact]
    public void Who_is_marked_is_told_from_others()
    {
        var other = Named("other", Fighter(Enemies));
        var skill = Cast(Skill("<SkillBaBoErBen03 AcceptAffectIndex1='AffectIndex_2' AcceptAffectIndex2='AffectIndex_3' AffectIndex1='AffectIndex_4' AffectIndex2='AffectIndex_1'/>"), 1);
        skill.doSkillAffectDic[SkillAffectIndex.AffectIndex_4] += character => SkillWitness.Seen.Add("not " + character.Object.Name);
        skill.Affect(SkillAffectIndex.AffectIndex_2, enemy);
        // The mark was set with another component of the same enemy, so it has to be recognised by
        // the fighter and not by the component.
        skill.Affect(SkillAffectIndex.AffectIndex_3, enemy.characterState);
        skill.Affect(SkillAffectIndex.AffectIndex_3, other);
        Assert.Equal("enemy not other", Affected());
    }

    [Fact]
    public void The_wounded_strike_faster_weaker_and_heal()
    {
        var template = Skill("<SkillWenShuPuSa02 HpPct='50' AttackSpeedPct='30' AttackPowerPct='20' Damage='5'/>");
        var part = template.Object.Get<SkillWenShuPuSa02>()!;
        (part.SpecificAttack1, part.SpecificAttack2) = ([special, special], [special.Object.Get<SkillCureWhenDamageTarget>()!, special.Object.Get<SkillCureWhenDamageTarget>()!]);
        // Both powers are set, so that the loss of 20 per cent gives 160 and its end gives 200
        // again.
        var attack = hero.characterAttack;
        (attack.originAttackSpeed, attack.originPower, attack.Power) = (1, 200, 200);
        var skill = Cast(template, 1);
        skill.Affect(default, hero);
        // The bound is 50 per cent of 1000. At 499 the hero counts as wounded, at exactly 500 he
        // doesn't, and the last step wounds him anew for the despawn below.
        foreach (var (life, speed, power) in ((float, float, float)[])[(1000, 0, 200), (499, .3f, 160), (500, 0, 200), (100, .3f, 160)])
        {
            hero.HP = life;
            Frames();
            Assert.Equal(speed, hero.characterBuff.buffAttackSpeed.value, .0001f);
            Assert.Equal(power, attack.Power);
        }
        Assert.Equal(40, special.Object.Get<SkillCureWhenDamageTarget>()!.CurePct.manualValue);

        // Despawned while the hero is still wounded, so the skill itself has to take back speed
        // and power.
        skill.Despawn();
        Assert.Equal((0, 200), (hero.characterBuff.buffAttackSpeed.value, attack.Power));
    }

    /// <summary>Steps through the life thresholds and checks the fires, immunity, critical hits and icon of each.</summary>
    [Fact]
    public void Three_bounds_of_life_change_the_fight()
    {
        var template = Skill("<SkillYaLongDaXian02 HpPct1='80' HpPct2='50' HpPct3='20' DamagePct='60' Critical='.2' IconId1='1' IconId2='2' IconId3='3'/>");
        var part = template.Object.Get<SkillYaLongDaXian02>()!;
        (part.SpecificAttack, part.NormalAttack) = ([special, special], [special, special]);
        // The fires hang below the template, so a copy brings its own. They start inactive and
        // don't count until the skill lights them.
        part.FoxFire = [.. Enumerable.Range(0, 3).Select(i => new SceneObject($"{i}", template.Place) { Active = false })];
        hero.characterAttack.originCritical = .1f;
        var icon = 0;
        hero.characterSkill.OnSkillIconChanged += (_, id, _) => icon = id;
        var skill = Cast(template, 1);
        skill.Affect(default, hero);
        // The bounds lie at 800, 500 and 200 points. The immunity of 60 comes from DamagePct, and
        // the critical .3 is the part's .2 with the hero's own .1. The last step shows that rising
        // above the first bound again doesn't put out its three fires or its icon.
        foreach (var (life, fires, immunity, critical, shown) in ((float, int, float, float, int)[])
            [(900, 0, 0, 0, 0), (700, 3, 0, 0, 1), (400, 2, 60, 0, 2), (100, 1, 0, .3f, 3), (400, 2, 60, 0, 2), (600, 3, 0, 0, 1), (900, 3, 0, 0, 1)])
        {
            hero.HP = life;
            Frames(2);
            var buffs = hero.characterBuff;
            // One is taken off for the Place of the skill itself, which is counted along with the
            // fires.
            Assert.Equal((fires, immunity, shown), (skill.Object.GetAllBelow<Place>().Count - 1, buffs.buffImmunity.value, icon));
            Assert.Equal(critical, buffs.buffCritical.value, .0001f);
        }
    }
}
