/*
 * A throw is held back while a blow that everybody watches is still to be shown, and the struck
 * fighter then hops aside.
 */
using Game;

namespace Tests.Battle;

public class LeadingBlowTests : BattleTest
{

    [Fact]
    public void Who_evades_the_blow_that_all_watch_is_not_seen_struck()
    {
        (GameManager.ins.IsShow, GameManager.ins.NotInBattle) = (true, false);
        var striker = Champion(CharacterUnion.Union_2, default, 0).characterRenderer;
        var struck = Champion(CharacterUnion.Union_4, new(0, 0, 1.5f), 1).characterRenderer;
        Frames(2);
        var blow = LeadingBlow.New(striker, struck);
        blow.Land();
        LeadingBlow.Begin(blow);
        struck.ThrowBack(struck.WayFrom(striker), force: 1, stays: 1);
        Assert.True(LeadingBlow.Holds(struck));

        // The throw is already waiting here, so the hop has to cancel it: two frames later nothing
        // of it may still lift him.
        struck.HopAside(striker);
        Frames(2);
        Assert.False(LeadingBlow.Shows(struck));
        Assert.Equal(0, ((Figure)struck.MainRenderer!).Risen);
    }
}
