/*
 * Checks that opened fragment boxes give skill fragments of the hero in the campaign team, by
 * comparing the amounts held before the request and after a new sign-in.
 */
using System.Text.Json.Nodes;
using GameClient;
using Server.Game;

namespace Tests;

public sealed class MaterialTests : SignedInTest
{
    const int FragmentBox = 31307;

    [Fact]
    public void A_box_of_fragments_serves_the_campaign_team()
    {
        OnServer(player =>
        {
            player.State.Object("Campaign")["Team"] = new JsonArray(8001001);
            player.State.Object("Item")[$"{FragmentBox}"] = 3;
        });
        // Skills without a needed item yield null, which OfType drops. The sum over all kinds
        // makes it irrelevant which fragment a box gives; 3 boxes add 60, so 20 each.
        var fragments = Client.Me.GetMyHero(8001001)!.Skills.Select(skill => skill.Param.UpRatingNeedItem?.ID).OfType<int>().Distinct().ToList();
        var before = Held();
        Client.DataPack.Request("Bag", "UseRewardBox", [FragmentBox, 3], _ => { }, null);
        Serve();
        SignIn();
        Assert.Equal(before + 60, Held());

        int Held() => fragments.Sum(item => Client.Item[item]!.NowAmount);
    }
}
