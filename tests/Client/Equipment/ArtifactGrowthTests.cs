/*
 * Plays artifact feeding, breaching and listing through the client against the test server. A
 * command sends the change, Serve lets the server answer, and SignIn then loads the client anew,
 * so values read after it come from the server and not from the client's own reckoning. Owned
 * fetches an artifact afresh by kind and index, because an object held from before SignIn need not
 * be the current one.
 */
using GameClient;
using GameUI;

namespace Tests;

public sealed class ArtifactGrowthTests : SignedInTest
{
    static ArtifactInfo Owned(int id, int index = 1) => Client.Artifact.GetInfo(id, index)!;

    [Fact]
    public void Food_beyond_the_bar_costs_no_gold_and_the_server_agrees()
    {
        var target = Owned(203);
        var gold = Client.Me.Gold.NowValue;
        var feeding = target.GetIntensifier();
        // An artifact is no food for itself. The next piece fills the bar, so the one after it is
        // turned away with ExpFull.
        Assert.Equal(ArtifactIntensifyState.MatCanNotUse, feeding.AddMat(target));
        Assert.Equal(ArtifactIntensifyState.OK, feeding.AddMat(Owned(214)));
        Assert.Equal(ArtifactIntensifyState.ExpFull, feeding.AddMat(Owned(211)));
        var cost = feeding.TotalGold;
        // The price follows the Exp that fits: ten gold for a point of the level's maximum,
        // whatever the food was worth beyond it.
        Assert.Equal(target.Level.NowLevelMaxExp * 10, cost);

        feeding.Intensify(null);
        Serve();
        SignIn();
        Assert.Equal((2, true), (Owned(203).Level.Level, Owned(203).Level.IsMaxExp));
        Assert.Equal((gold - cost, 2), (Client.Me.Gold.NowValue, Client.Artifact.GetArtifactAmount(214)));
    }

    [Fact]
    public void A_breach_strengthens_the_main_skill_at_once_and_spent_tickets_leave_the_selection()
    {
        var ticket = Client.Item[31402]!;
        var selection = new ArtifactTicketsCount(3);
        for (var i = 0; i < 5; i++)
            selection.Add(ticket);
        var candle = Owned(208);
        var damage = candle.MainSkill.GetEffectParam(0);
        Assert.Equal(candle.BreachRate(null) + 60, candle.BreachRate(selection.ToList()));

        candle.Breach(selection.ToList(), null);
        Serve();
        selection.FitToBag();
        Assert.Equal((17, ticket.NowAmount), (candle.Level.Level, selection.allCount));
        Assert.True(candle.MainSkill.GetEffectParam(0) > damage);
    }

    [Fact]
    public void The_server_refuses_a_breach_beyond_the_last_level()
    {
        OnServer(player =>
        {
            var candle = player.State["Artifact"]!["208"]!["1"]!;
            candle["Level"] = 30;
            candle["Exp"] = Client.Artifact.Levels[30].Exp;
        });
        var material = Client.Artifact.ArtifactBreachMat.Amount;
        // Starts as true so that a missing answer fails the test just as an accepted breach would.
        var answered = true;
        Owned(208).Breach([Client.Item[31402]!], (success, _) => answered = success);
        Serve();
        SignIn();
        Assert.Equal((false, 30, material), (answered, Owned(208).Level.Level, Client.Artifact.ArtifactBreachMat.Amount));
    }

    [Fact]
    public void Lists_keep_their_orders_and_new_artifacts_fill_the_first_gap()
    {
        Assert.Equal([204, 208, 205], Client.Artifact.GetInfoSortByLevel(0).Take(3).Select(info => info.Data.ID));
        Assert.Equal([211, 212, 213, 214, 203, 202], Client.Artifact.GetInfoSortByMat(false).Select(info => info.Data.ID).Distinct().Take(6));
        Assert.Equal(208, Client.Artifact.GetInfoSortByMat(true)[0].Data.ID);

        // The copy is taken before the piece goes. Removing it leaves a gap at index 2, which
        // AddInfo has to give to the copy.
        var copy = new ArtifactInfo(Owned(211, 2));
        Owned(211, 2).Remove();
        Client.Artifact.AddInfo(copy);
        Assert.Equal(2, copy.Index);
    }
}
