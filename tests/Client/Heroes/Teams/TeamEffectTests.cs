/*
 * Checks which buffs and combos the heroes of a team carry in a fight and that these go away
 * again. EnterFight makes the campaign team the fighting one and lends it the effects, ResetAll
 * takes them back, and Client.Timer.CheckTimer ends buffs whose time has come. The hero objects
 * are shared between the account and its teams, so an effect that is left behind shows up outside
 * the fight.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class TeamEffectTests : SignedInTest
{
    static TeamInfo Team => Client.Campaign.Team;

    /// <summary>
    /// The team has to be set first, since MakeExtraEffect works on the team that GameInfo holds.
    /// Calling it again must not lend anything twice.
    /// </summary>
    static void EnterFight()
    {
        Client.Game.GameInfo.Team = Team;
        Client.Game.GameInfo.MakeExtraEffect();
    }

    [Fact]
    public void Office_stamp_and_buffs_reach_a_fight_and_leave_with_it()
    {
        var hero = Team.Leader!;
        var (plain, power) = (hero.FightAttr, hero.BattlePoint);
        // ToList takes a copy, so a later change to the account's own list would be noticed at the
        // end.
        var account = Client.Buff.MyBuffs.ToList();

        EnterFight();
        var lent = hero.FightAttr;
        Assert.True(lent.Attack > plain.Attack);
        Assert.Equal(power, hero.BattlePoint);
        Assert.Equal(account, hero.Buffs!.Take(account.Count));
        // The order matters: the account's buffs come first, then those of the office, the one of
        // the stamp and the timed ones. The count to take from the end is therefore the office's
        // buffs plus 1 plus the timed ones.
        Assert.Equal([.. Client.Officer.NowOfficer!.Buffs, Client.Officer.NowStamp!.Buff!, .. Client.Me.TimeBuff!],
            hero.Buffs!.TakeLast(Client.Officer.NowOfficer.Buffs.Count + 1 + Client.Me.TimeBuff!.Count));

        EnterFight();
        Assert.Equal(lent, hero.FightAttr);
        Team.RefreshTeamBuff();
        Assert.Equal(lent, hero.FightAttr);

        Client.Game.GameInfo.ResetAll();
        Assert.Equal(plain, hero.FightAttr);
        Assert.Equal(account, Client.Buff.MyBuffs);
    }

    [Fact]
    public void A_team_that_another_one_replaces_lends_nothing_more_when_a_potion_ends()
    {
        var potion = Assert.Single(Client.Me.TimeBuff!);
        potion.EndTime = Client.System.NowTimeStamp;
        // A copy of the team gets the effects first and is then replaced by the team itself. The
        // end time is already reached, so CheckTimer drops the potion, and nothing of the copy,
        // such as its artifact, may come back to the shared heroes.
        Client.Game.GameInfo.Team = new(Team);
        Client.Game.GameInfo.MakeExtraEffect();
        Client.Me.Artifact = null;
        EnterFight();
        Client.Timer.CheckTimer();
        Assert.DoesNotContain(potion, Team.Leader!.Buffs!);
        Assert.Null(Team.Leader.Artifact);
    }

    [Fact]
    public void A_timed_buff_ends_at_its_own_time_although_an_opponent_carries_the_same()
    {
        var mine = Assert.Single(Client.Me.TimeBuff!);
        var now = Client.System.NowTimeStamp;
        mine.EndTime = now;
        // The opponents carry the same buff id but end 9000 seconds later. Ending mine must go by
        // the single buff and not by its id, so theirs still has its entry and the account's other
        // buffs remain.
        var theirs = Client.Buff.GetTimeBuffList(JArray.Parse($$"""[{"EndTime": {{now + 9000}}, "Buff": "{{mine.Data.ID}}|1"}]"""));
        var opponents = new TeamInfo();
        opponents.LoadTimeBuff(theirs);
        opponents.MakeExtraEffect();
        EnterFight();
        Assert.Contains(mine, Team.Leader!.Buffs!);

        Client.Timer.CheckTimer();
        Assert.Empty(Client.Me.TimeBuff!);
        Assert.DoesNotContain(mine, Team.Leader.Buffs!);
        Assert.Contains(Client.Buff.MyBuffs[0], Team.Leader.Buffs!);
        Assert.Single(theirs!);
    }

    [Fact]
    public void A_fight_has_the_combos_of_its_own_team_not_those_of_the_one_last_edited()
    {
        var copy = new TeamInfo(Team);
        // Taking kind 8021 out of the copy leaves the partner without a combo, although the
        // campaign team is unchanged. EnterFight has to work the combos out again for the team
        // that fights.
        copy.RemoveHero(copy.Heros.FindIndex(hero => hero!.Data.Data.ID == 8021));
        var partner = Client.Me.GetMyHero(8030001)!;
        Assert.Empty(partner.ComboSkillInfos!);
        EnterFight();
        Assert.Single(partner.ComboSkillInfos!);
    }

    [Fact]
    public void A_new_VIP_level_brings_its_buffs()
    {
        // Emptied first, so that the list can only be filled by the answer to UpdateBuff.
        Client.Buff.MyBuffs = [];
        Client.Buff.UpdateBuff(BuffType.VIP, null);
        Serve();
        Assert.NotEmpty(Client.Buff.MyBuffs);
    }
}
