/*
 * Checks that skills which act by themselves add their effect once and take it away completely.
 * Each test enters a campaign stage and calls Grow, which makes the game mode work out a hero's
 * values again, as happens when he changes during a fight. Values are read before and after, so a
 * skill that stacks, lingers, heals or resets a cooldown shows up as a difference.
 */
using Game;
using GameClient;

namespace Tests.Battle;

/// <summary>Skills of equipment and passive skills of heroes in a real fight of the campaign, where heroes grow while they fight.</summary>
public sealed class PassiveSkillTests : IDisposable
{
    /// <summary>
    /// The test framework creates the class anew for each test, so each has its own fight, which
    /// Dispose ends.
    /// </summary>
    readonly CampaignFight fight = new();

    public void Dispose() => fight.Dispose();

    /// <summary>By the row of the skill in the table of equipment skills: the value that it raises, by a factor and by an amount.</summary>
    static readonly (int Row, Func<CharacterCom, float> Read, float Factor, float Amount)[] effects =
    [
        (1, c => c.characterAttack.Power, 1.02f, 0),
        (2, c => c.characterHealth.HP, 1.02f, 0),
        (3, c => c.characterHealth.Armor, 1.02f, 0),
        (4, c => c.characterAttack.Critical, 1, 20),
        (5, c => c.characterAttack.CriticalLv, 1, 50),
        (6, c => c.characterHealth.DeCritical, 1, 20),
        (7, c => c.characterHealth.Vampire, 1, 20),
        (8, c => c.characterAttack.DeArmor, 1, 20),
        (9, c => c.characterAttack.Hit, 1, 20),
        (10, c => c.characterHealth.dodge, 1, 20),
        (11, c => c.characterHealth.DeDamage, 1, 20),
        (12, c => c.characterAttack.originAttackSpeed + c.characterBuff.buffAttackSpeed.value, 1.02f, 0),
    ];

    [Fact]
    public void An_equipment_skill_acts_once_and_ends_when_the_piece_loses_it()
    {
        fight.Enter(1002, heroes: 1, level: 30);
        var hero = Hero.HeroList[0]!;
        var piece = hero.info!.Equips[0] = new([91011, 1, 1, 0, 1]);
        foreach (var (row, read, factor, amount) in effects)
        {
            // The plain value is read only after growing, so that it already includes the piece
            // itself and the skill is the sole difference.
            Grow(hero);
            var plain = read(hero);
            piece.Skills.Add(new(null, Client.Equip.GetSkillData(row)!.Skill!, 4));
            Grow(hero);
            // Growing a second time must not stack the skill: 100 with a factor of 1.02 stays at
            // 102 and does not become 104.04.
            Grow(hero);
            // Needed beside the next check, which a plain value of 0 would pass with a factor
            // although nothing had happened.
            Assert.True(read(hero) > plain, $"Skill {row} changes nothing.");
            Assert.Equal(plain * factor + amount, read(hero), .01f);
            piece.Skills.Clear();
            Grow(hero);
            Assert.Equal(plain, read(hero), .01f);
        }
    }

    [Fact]
    public void A_passive_skill_leaves_nothing_behind()
    {
        fight.Enter(1002, heroes: 2, level: 30);
        var team = Hero.HeroList.Take(2).Select(hero => hero!.characterBuff).ToList();
        foreach (var data in Client.Skill.Where(data => data is { IsGameSkill: true, Initiative: false, ID: > 800000 and < 900000 }))
        {
            // Counted anew for each skill, so that the message names the one that left something
            // behind.
            var before = Running();
            var slot = new CharacterSkillSlot();
            slot.InitData(new(data.ID), 4, team[0]);
            slot.Init();
            // Init has put the new skill at the end of the list, so the last entry is the one to
            // take away.
            team[0].characterSkill.currentSkills[^1].Despawn();
            Assert.True(before == Running(), $"{data.ID} {data.Name}");
        }

        // Counts the running overlays of both heroes, since a skill of the first may also work on
        // his ally.
        int Running() => team.SelectMany(holder => holder.buffs).OfType<BuffBaseOverlayWithEffect>().Sum(buff => buff.overlayInfos.Count);
    }

    [Fact]
    public void Growth_keeps_the_halos_of_allies_and_heals_nobody()
    {
        fight.Enter(1002, heroes: 2, level: 30, skilled: true);
        var hero = Hero.HeroList[1]!;
        var health = hero.characterHealth;
        // These two stand for what an ally's halo gives. They are started by hand, so growth could
        // not restore them if it wiped them.
        hero.characterBuff.buffPower.StartManual(50, "", 0);
        hero.characterBuff.buffMaxHp.StartManual(500, "", 0);
        // Life far below the maximum, and a cooldown of .3 below, would both show a hero who is
        // set up afresh instead of merely grown.
        health.HP = 5;
        var skill = hero.characterSkill.skillSlots.Find(slot => slot is { unlocked: true, isPassive: false })!;
        skill.currentCD = .3f;
        var (power, life) = (hero.characterAttack.Power, health.HPMax);
        Grow(hero);
        Assert.Equal((power, life, .3f), (hero.characterAttack.Power, health.HPMax, skill.currentCD));
        Assert.Equal(5, health.HP, .01f);

        // Growth must not bring a dead hero back to life either.
        health.Suicide();
        Grow(hero);
        Assert.Equal(0, health.HP);
    }

    [Fact]
    public void What_low_life_brings_does_not_come_again_with_a_piece_of_equipment()
    {
        fight.Enter(1002, heroes: 1, level: 30);
        var hero = Hero.HeroList[0]!;
        hero.info!.Skills[3].Unlocked = true; // Readies the third skill below 30% of his life.
        Grow(hero);
        var third = hero.characterSkill.skillSlots[2];
        // Falling to 20% readies the skill, so its cooldown drops from 9 to 0. Staying there does
        // nothing more. Only after a rise to 50% does the next fall count again.
        foreach (var (share, left) in new[] { (.2f, 0), (.2f, 9), (.5f, 9), (.2f, 0) })
        {
            third.currentCD = 9;
            hero.characterHealth.HP = hero.characterHealth.HPMax * share;
            Grow(hero);
            CampaignFight.Pass(.1f);
            // The share stands on both sides just to show in a failure which step it was.
            Assert.Equal((share, left), (share, third.currentCD));
        }
    }

    static void Grow(Hero hero) => GameManager.ins.gameModeBase.OnHeroAttrChange(hero.info!.Data.ID);
}
