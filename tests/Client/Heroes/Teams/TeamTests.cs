/*
 * Checks how a team places its heroes, finds their combos, and is read from and written to JSON. A
 * team has five places without gaps: heroes close up to the front, SetHero returns the place it
 * accepted or -1, and HerosLimit can narrow the places. Most teams are built from heroes made here
 * and need no request to the server.
 */
using GameClient;
using ZorvPlugin.Data.Json;

namespace Tests;

public sealed class TeamTests : SignedInTest
{
    /// <summary>
    /// The test framework creates a new instance of the class for each test, so every test starts
    /// with an empty team.
    /// </summary>
    readonly TeamInfo team = new();

    static HeroInfo Hero(int kind, int level = 1) => new(kind * 1000 + 1, 1, 0, level, 0, 0, 0, 1, null);

    /// <summary>The kinds of the heroes in their places; 0 for an empty one.</summary>
    static string Places(TeamInfo team) => string.Join(' ', team.Heros.Select(hero => hero?.Data.Data.ID ?? 0));

    [Fact]
    public void Heroes_close_up_within_the_places_that_there_are()
    {
        Assert.Equal("0 0 0 0 0", Places(team));
        team.SetHeros([Hero(8012), null, Hero(8018), null, null, Hero(8008)]);
        Assert.Equal("8012 8018 8008 0 0", Places(team));
        // The returned 4 is the place that was asked for; closing up then moves the hero to the
        // fourth place, index 3.
        Assert.Equal(4, team.SetHero(Hero(8016), 4));
        Assert.Equal("8012 8018 8008 8016 0", Places(team));
        // Five places have the indexes 0 to 4, so 5 is refused, and so is a missing hero.
        Assert.Equal((-1, -1), (team.SetHero(Hero(8016), 5), team.SetHero((HeroInfo?)null, 0)));
        // The calls run from left to right: after the first removal three heroes are left, so
        // index 3 is empty and 9 lies outside.
        Assert.Equal((true, false, false), (team.RemoveHero(1), team.RemoveHero(3), team.RemoveHero(9)));
        Assert.Equal(("8012 8008 8016 0 0", 3, 5), (Places(team), team.ActualCount, team.TotalCount));
        // A smaller limit cuts off the heroes behind it at once, and a full team answers -1. A
        // limit of 0 opens all five places again, but index 7 stays refused.
        team.HerosLimit = 2;
        Assert.Equal("8012 8008", Places(team));
        Assert.Equal(-1, team.SetHero(Hero(8018), -1));
        team.HerosLimit = 0;
        Assert.Equal((2, 3, -1), (team.SetHero(Hero(8018), -1), team.SetHero(Hero(8016), 3), team.SetHero(Hero(8016), 7)));
    }

    [Fact]
    public void Armour_stands_in_front_the_strongest_first_and_long_ranges_behind()
    {
        // With -1 the team chooses the place. The first four heroes each go to the front and push
        // the others back: 8018, then 8012 8018, then 8016 8012 8018, then 8036 before them. The
        // last one, 8008, is put in at index 2.
        foreach (var (hero, place) in new[] { (Hero(8018), 0), (Hero(8012), 0), (Hero(8016), 0), (Hero(8036, 9), 0), (Hero(8008), 2) })
            Assert.Equal(place, team.SetHero(hero, -1));
        Assert.Equal("8036 8016 8008 8012 8018", Places(team));
        Assert.Equal(8036001, team.Leader!.Data.ID);
        Assert.Equal(team.Heros.Sum(hero => hero!.BattlePoint), team.TotalBattlePoint);
    }

    [Fact]
    public void Combos_are_found_as_often_as_there_are_heroes_for_them()
    {
        // Two heroes of a kind are separate objects here and both stay in the team, so combo 4 is
        // found twice, and combo 5 once.
        team.SetHeros([Hero(8009), Hero(8036), Hero(8009), Hero(8036), Hero(8013)]);
        Assert.Equal([4, 4, 5], team.ComboSkillList!.Select(combo => combo.ComboSkillData.ID));
        Assert.True(team.Leader!.FightAttr.Armor > team.Leader.TotalAttr.Armor);
        var left = team.Leader;
        // Alone the leader has no combo, and the armour lent by it must be gone again.
        team.SetHeros([left]);
        Assert.Equal(left.TotalAttr, left.FightAttr);
        Assert.Null(Client.Skill.GetComboSkillList([]));
    }

    [Fact]
    public void A_combo_that_only_another_players_game_knows_is_left_out()
    {
        var rival = new ArenaEnemy();
        // Combo 0 is not known to this client and is skipped, while 3 is kept; an unknown id must
        // not spoil the whole team.
        rival.InitTeamInfo(JObject.Parse("""{"Team":[{"ID":8009001,"Rank":3,"Rating":0,"Level":4}],"ComboSkill":[0,3]}"""));
        Assert.Equal([3], rival.Team!.Leader!.OwnComboSkillInfos!.Select(combo => combo.ComboSkillData.ID));
    }

    [Fact]
    public void Teams_travel_as_numbers_or_as_whole_heroes()
    {
        // A number stands for a hero of the account and gives that same object; a JSON object
        // builds a new hero. Null, the text and the unknown id 7 are skipped, and the rest closes
        // up.
        team.LoadHero(JArray.Parse("""[8001001,null,{"ID":8012001,"Rank":3,"Rating":0,"Level":4},"x",7,8036001]"""));
        Assert.Equal("8001 8012 8036 0 0", Places(team));
        Assert.Same(Client.Me.GetMyHero(8001001), team.Leader);
        Assert.NotSame(Client.Me.GetMyHero(8012001), team.Heros[1]);
        var again = new TeamInfo(JObject.Parse(team.ToJsonStrWithHeroID()));
        // Only ids are written, so the hero that came as an object is found again only if the
        // account owns that id.
        Assert.Equal(Client.Me.GetMyHero(8012001) != null, again.IsSame(team));

        // The same object given twice takes one place.
        team.SetHeros([team.Leader, team.Leader]);
        Assert.Equal([8001001, null, null, null, null], team.GetIDList());
        var other = new TeamInfo { HerosLimit = 3 };
        Assert.False(other.IsSame(team));
        // Copies the limit along with the heroes, which is why the 3 set above becomes 5.
        team.ApplyTo(other);
        Assert.True(other.IsSame(team) && new TeamInfo(team).IsSame(team));
        Assert.Equal(5, other.HerosLimit);
    }
}
