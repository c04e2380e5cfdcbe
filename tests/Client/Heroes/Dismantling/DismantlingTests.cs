/*
 * Dismantles heroes through Client.Hero.Defuse and checks what comes back and what is cleared away
 * on both sides. OnServer prepares or inspects the player's saved data, the Refresh and Get calls
 * bring teams and wounds to the client, and Serve lets the server answer. Healer is the hero who
 * may go; the heroes named beside it either keep their place in a team or make the server refuse.
 */
using System.Text.Json.Nodes;
using GameClient;
using Server.Game;

namespace Tests;

public sealed class DismantlingTests : SignedInTest
{
    const int Healer = 8010001;

    static HeroInfo Hero(int id) => Client.Me.GetMyHero(id)!;
    static string Lines(IEnumerable<ItemAmount> items) => string.Join(' ', items.Select(item => $"{item.Data.ID}x{item.Amount}"));

    [Fact]
    public void The_server_returns_what_the_client_foretells_and_the_event_names_the_heroes()
    {
        OnServer(player =>
        {
            // Cloned because a JSON node can have only one parent.
            player.Hero(Healer)["Meridian"] = player.Hero(8001001)["Meridian"]!.DeepClone();
            player.Hero(Healer)["Mantra"] = player.Hero(8001001)["Mantra"]!.DeepClone();
            player.State.Object("Trial")["Team"] = new JsonArray(Healer, 8001001);
        });
        List<HeroInfo> heroes = [Hero(Healer)];
        // The forecast is made while the hero still exists. The 6 is the number of returned pieces
        // of equipment, which the callback counts.
        var expected = Lines(Client.Hero.CalcDefuseConvert(heroes)!) + " 6";
        object? told = null;
        Client.EventMgr.AddListener(EventEnum.Hero_Defuse, (_, args) => told = args[0]);

        var returned = "";
        Client.Hero.Defuse(heroes, (_, items, equips) => returned = $"{Lines(items)} {equips.Count}");
        Serve();
        Assert.Equal(expected, returned);
        Assert.Equal(heroes, told);
        // The place of the lost hero turns null, so the other hero keeps the second place.
        OnServer(player => Assert.Equal("[null,8001001]", player.State["Trial"]!["Team"]!.ToJsonString()));
        Assert.Null(Client.Me.GetMyHero(Healer));
    }

    /// <summary>The next hero of the kind gets the same id.</summary>
    [Fact]
    public void A_dismantled_hero_is_taken_out_of_every_team_and_leaves_no_wounds()
    {
        const int other = 8001001;
        string[] teams = ["GloryTeam", "MineTeam", "WorldBossTeam"];
        OnServer(player =>
        {
            foreach (var team in teams)
                player.Notes[team] = new JsonArray(Healer, other);
            player.State.Object("Trial")["Team"] = new JsonArray(Healer, other);
            player.State.Object("Maze")["Team"] = new JsonArray(Healer, other);
            // A wound of 1 leaves a life of 0, and without a wound the life is 1, as the checks
            // below show.
            player.Notes.Object("Conquest").Object("Wounds")[Healer.Key()] = 1;
        });
        Client.Glory.RefreshInfo(null);
        Client.Mine.RefreshDefenceTeam(null);
        Client.WorldBoss.GetTeam(null);
        Client.Conquest.RefreshInfo(null);
        Serve();
        Client.Arena.BattleTeam.SetHero(Healer, 0);
        // These team objects are held across the dismantling, so the client must change them in
        // place. A new team put in their stead would leave the old one still listing the hero.
        TeamInfo?[] kept = [Client.Glory.Team, Client.Mine.Team, Client.WorldBoss.Team, Client.Trial.GetTeam(), Client.Maze.Team, Client.Arena.BattleTeam];
        Assert.All(kept, team => Assert.True(team!.IsInTeam(Healer)));
        Assert.Equal(0, Client.Conquest.GetHeroLife(Healer));

        Client.Hero.Defuse([Hero(Healer)], null);
        Serve();
        Assert.All(kept, team => Assert.False(team!.IsInTeam(Healer)));
        Assert.Equal(1, Client.Conquest.GetHeroLife(Healer));
        OnServer(player =>
        {
            Assert.All(teams, team => Assert.Equal("[null,8001001]", player.Notes[team]!.ToJsonString()));
            Assert.Equal("[null,8001001]", player.State["Maze"]!["Team"]!.ToJsonString());
            Assert.False(player.Notes["Conquest"]!["Wounds"]!.AsObject().ContainsKey(Healer.Key()));
        });
    }

    [Fact]
    public void The_client_offers_no_hero_whom_the_server_would_refuse()
    {
        OnServer(player => player.State.Object("Home").Object("PracticePond").Object("Grids").Object("1")["HeroID"] = Healer);
        Client.Arena.RefreshDefenceTeam(null);
        Serve();
        // One refused hero spoils the whole request, so sending the entire list at once tests
        // GetDefuseRefusal against the server's rules for all who are offered.
        var offered = Client.Me.GetMyHeros().FindAll(hero => ModHero.GetDefuseRefusal(hero) == null);
        var dismantled = false;
        Client.Hero.Defuse(offered, (success, _, _) => dismantled = success);
        Serve();
        Assert.True(dismantled);
    }

    [Fact]
    public void A_new_hero_does_not_inherit_the_talents_that_a_dismantled_one_put_aside()
    {
        Hero(Healer).ResetTalent([], null);
        Serve();
        // The note must be there first. Cleared together with the hero, it cannot pass to a later
        // one with the same id.
        OnServer(player => Assert.NotEmpty(player.Notes.Object("DiscardedTalents")));
        Client.Hero.Defuse([Hero(Healer)], null);
        Serve();
        OnServer(player => Assert.Empty(player.Notes.Object("DiscardedTalents")));
    }

    [Fact]
    public void One_hero_who_is_needed_elsewhere_keeps_all_from_being_dismantled()
    {
        const int lead = 8001001, inCampaign = 8036001, dispatched = 8008001, practising = 8012001;
        OnServer(player =>
        {
            player.State.Object("Immortal").Object("0")["Team"] = new JsonArray(dispatched);
            player.State.Object("Home").Object("PracticePond").Object("Grids").Object("1")["HeroID"] = practising;
        });
        var count = Client.Me.MyHerosCount;
        // Healer could go alone, so an unchanged count shows that no request is carried out in
        // part. The last pair is Healer with itself: a hero listed twice is refused too.
        foreach (var other in (int[])[lead, inCampaign, dispatched, practising, Healer])
        {
            Client.Hero.Defuse([Hero(Healer), Hero(other)], null);
            Serve();
            Assert.True(Client.Me.MyHerosCount == count, $"{other} was dismantled");
        }
        SignIn();
        Assert.Equal(count, Client.Me.MyHerosCount);
    }
}
