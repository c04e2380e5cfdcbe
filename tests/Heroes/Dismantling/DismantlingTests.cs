/*
 * Checks dismantling of heroes (Defuse) from the client's request to the state the server keeps.
 * OnServer reads or changes the player's state directly, client calls send requests, and Serve has
 * to run before their callbacks and effects can be checked. Together the tests hold client and
 * server to the same refunds and the same refusals.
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
            // Gives the hero something to refund. The clone is needed because a JSON node can have
            // only one parent.
            player.Hero(Healer)["Meridian"] = player.Hero(8001001)["Meridian"]!.DeepClone();
            player.Hero(Healer)["Mantra"] = player.Hero(8001001)["Mantra"]!.DeepClone();
            player.State.Object("Trial")["Team"] = new JsonArray(Healer, 8001001);
        });
        List<HeroInfo> heroes = [Hero(Healer)];
        // Worked out before the request, as the hero is gone afterwards. The 6 is the number of
        // equips expected back.
        var expected = Lines(Client.Hero.CalcDefuseConvert(heroes)!) + " 6";
        object? told = null;
        Client.EventMgr.AddListener(EventEnum.Hero_Defuse, (_, args) => told = args[0]);

        var returned = "";
        Client.Hero.Defuse(heroes, (_, items, equips) => returned = $"{Lines(items)} {equips.Count}");
        Serve();
        Assert.Equal(expected, returned);
        Assert.Equal(heroes, told);
        // The dismantled hero leaves a null, so the other one keeps the second place.
        OnServer(player => Assert.Equal("[null,8001001]", player.State["Trial"]!["Team"]!.ToJsonString()));
        Assert.Null(Client.Me.GetMyHero(Healer));
    }

    [Fact]
    public void The_client_offers_no_hero_whom_the_server_would_refuse()
    {
        OnServer(player => player.State.Object("Home").Object("PracticePond").Object("Grids").Object("1")["HeroID"] = Healer);
        Client.Arena.RefreshDefenceTeam(null);
        Serve();
        var offered = Client.Me.GetMyHeros().FindAll(hero => ModHero.GetDefuseRefusal(hero) == null);
        var dismantled = false;
        // All offered heroes go in one request, and a single refusal would fail it, so success
        // speaks for each of them.
        Client.Hero.Defuse(offered, (success, _, _) => dismantled = success);
        Serve();
        Assert.True(dismantled);
    }

    [Fact]
    public void A_new_hero_does_not_inherit_the_talents_that_a_dismantled_one_put_aside()
    {
        Hero(Healer).ResetTalent([], null);
        Serve();
        // Makes sure there is something to clear, or the last check would prove nothing.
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
        // Each hero is paired with the Healer, who could be dismantled alone. The last pair names
        // the Healer twice, which must be refused too.
        foreach (var other in (int[])[lead, inCampaign, dispatched, practising, Healer])
        {
            Client.Hero.Defuse([Hero(Healer), Hero(other)], null);
            Serve();
            Assert.True(Client.Me.MyHerosCount == count, $"{other} was dismantled");
        }
        // Signing in again compares the server's own count, not just the client's copy.
        SignIn();
        Assert.Equal(count, Client.Me.MyHerosCount);
    }
}
