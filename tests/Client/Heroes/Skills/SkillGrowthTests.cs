/*
 * Checks how hero skills are upgraded, unlocked and described, and the marks that announce a
 * possible upgrade. SimulateUpgrade changes skill, points and gold on the client at once, while
 * Upgrade sends the request; Serve and a new SignIn then show what the server has made of it. The
 * tests change the state of the signed-in hero directly, so the order of the setting steps
 * matters. After a SignIn the hero is read again through the property.
 */
using GameClient;

namespace Tests;

public sealed class SkillGrowthTests : SignedInTest
{
    const int Lead = 8001001;
    const int Beginner = 8012001;

    static HeroInfo Hero => Client.Me.GetMyHero(Lead)!;

    /// <summary>
    /// The obstacles are tested in a fixed order. Without points and without gold the missing point
    /// is named, so points come before gold. The last two rows lie on either side of the price at
    /// level 50, which is 2060.
    /// </summary>
    [Theory]
    [InlineData(false, 2, 50, 5, 9999, SkillUpgradeState.Locked)]
    [InlineData(true, 3, 62, 5, 9999, SkillUpgradeState.MaxLimit)]
    [InlineData(true, 3, 100, 5, 9999, SkillUpgradeState.MaxLevel)]
    [InlineData(true, 2, 60, 5, 9999, SkillUpgradeState.NeedUpRating)]
    [InlineData(true, 2, 50, 0, 0, SkillUpgradeState.NoSkillPoint)]
    [InlineData(true, 2, 50, 1, 2059, SkillUpgradeState.NoGold)]
    [InlineData(true, 2, 50, 1, 2060, SkillUpgradeState.CanUpgrade)]
    public void The_first_obstacle_to_a_level_is_named(bool unlocked, int grade, int level, int points, int gold, SkillUpgradeState expected)
    {
        var skill = Hero.Skills[0];
        // The hero is never left below the skill's level, so the row does not describe a skill
        // that has outgrown its hero.
        Hero.Level.SetLevel(Math.Max(level, Hero.Level.Level));
        skill.InitInfo([skill.Data.ID, grade, unlocked, level], 0);
        Client.Hero.SkillPoint!.SetValue(points, Client.System.NowTimeStamp);
        Client.Me.Gold.SetValue(gold, Client.System.NowTimeStamp);
        Assert.Equal(expected, skill.GetUpgradeState());
    }

    [Fact]
    public void Quick_upgrades_end_with_what_the_server_holds()
    {
        var skill = Hero.Skills[0];
        var (gold, points) = (Client.Me.Gold.NowValue, Client.Hero.SkillPoint!.NowValue);
        // Both steps are taken before the server has answered. The price rises by 40 with each
        // level, so levels 50 and 51 cost 2060 and 2100, and the second step must already reckon
        // with the first.
        for (var i = 0; i < 2; i++)
        {
            skill.Upgrade(skill.Index, skill.Data.ID, null);
            skill.SimulateUpgrade(null);
        }
        var shown = (skill.BaseLevel, Client.Hero.SkillPoint.NowValue, Client.Me.Gold.NowValue);
        Assert.Equal((52, points - 2, gold - 2060 - 2100), shown);
        Serve();
        SignIn();
        Assert.Equal(shown, (Hero.Skills[0].BaseLevel, Client.Hero.SkillPoint!.NowValue, Client.Me.Gold.NowValue));
    }

    [Fact]
    public void The_cooldown_that_is_told_of_the_next_level_comes_true()
    {
        var skill = Hero.Skills[1]; // A biography shortens it, too.
        // Both times are read before the upgrade, because NextCDTime afterwards speaks of the
        // level after that.
        var (present, told) = (skill.CDTime, skill.NextCDTime);
        skill.SimulateUpgrade(null);
        Assert.True(skill.CDTime < present);
        Assert.Equal(told, skill.CDTime, tolerance: .0001f);
    }

    [Fact]
    public void The_server_refuses_steps_that_the_hero_is_not_ready_for()
    {
        var beginner = Client.Me.GetMyHero(Beginner)!;
        var first = beginner.Skills[0];
        var gold = Client.Me.Gold.NowValue;
        var results = new List<bool>();
        first.Upgrade(0, first.Data.ID, results.Add);
        first.UnlockSkill(results.Add);
        first.UpRatingSkill(results.Add);
        beginner.Skills[3].UnlockSkill(results.Add);
        beginner.UpgradeSpecialSkill(results.Add);
        // Here the hero is ready, but the index 1 does not belong to the ID of the skill at index
        // 0, so the server must refuse this as well.
        Hero.Skills[0].Upgrade(1, Hero.Skills[0].Data.ID, results.Add);
        Serve();
        // Six entries also prove that every callback was called, not only that none reported
        // success.
        Assert.Equal(Enumerable.Repeat(false, 6), results);
        SignIn();
        Assert.Equal(gold, Client.Me.Gold.NowValue);
    }

    [Fact]
    public void An_unlocked_skill_counts_in_the_battle_power_at_once()
    {
        OnServer(player => player.Hero(Beginner)["Rating"] = 1);
        var hero = Client.Me.GetMyHero(Beginner)!;
        var power = hero.BattlePoint;
        hero.Skills[2].UnlockSkill(null);
        // There is no new sign-in here: the answer itself must bring the battle power up to date
        // on the same hero object.
        Serve();
        Assert.Equal(power + 5, hero.BattlePoint);
    }

    [Fact]
    public void A_skill_is_described_as_it_is_at_its_grade()
    {
        var skill = Hero.Skills[0];
        // The skill stands at grade 2, which is what a call without a grade must use. The next
        // check makes sure that the grades differ in their text at all.
        Assert.Equal(skill.GetDescription(grade: 2), skill.GetDescription());
        Assert.NotEqual(skill.GetDescription(grade: 1), skill.GetDescription());
    }

    [Fact]
    public void Red_dots_follow_the_skill_points_and_leave_nothing_behind_when_switched_off()
    {
        // Switched off first, so that the count holds only marks that do not come from this hero.
        // It is the number to which the count must return at the end.
        Hero.NotifyEnabled = false;
        var litByOthers = Client.Hero.NotifyMark.SubNotifyCount;

        Hero.NotifyEnabled = true;
        // The marks need the skill function to be open, so its condition is completed before
        // CheckNotify works them out.
        Client.Hero.GetSkillFunc!.Checker.SetAsCompleted();
        Client.CheckNotify();
        var skill = Hero.Skills[0];
        Assert.True(skill.NotifyMark && Hero.SkillNotifyMark && Hero.NotifyMark);
        Client.Hero.SkillPoint!.SetValue(0, Client.System.NowTimeStamp);
        Client.CheckNotify();
        Assert.False(skill.NotifyMark);

        Hero.NotifyEnabled = false;
        // A mark that is switched off is null, not merely unlit as it is without skill points.
        Assert.Null(skill.NotifyMark);
        Assert.Equal(litByOthers, Client.Hero.NotifyMark.SubNotifyCount);
    }

    [Fact]
    public void The_special_skill_names_the_levels_that_are_missing()
    {
        var special = Hero.HeroSpecialSkill!;
        Assert.True(special.CanUpgrade);
        // 24 is below the 31 that the special skill asks of this one, so the text names it as not
        // reached.
        Hero.Skills[1].BaseLevel = 24;
        Assert.False(special.CanUpgrade);
        Assert.Contains("\n踏浪回旋 等级31（未达成）\n", special.UpgradeDesc);
        // Grade 5 is the last. With no next step there is also no text about conditions.
        special.Grade = 5;
        Assert.Equal((false, ""), (special.CanUpgrade, special.UpgradeDesc));
    }
}
