/*
 * Checks the tip that tells how the team's battle power has changed while equipment is taken off
 * and put on. Steps close together are summed up in one tip, measured from the power before the
 * first of them; after a pause the next change is counted from the power at that moment.
 */
using GameClient;
using GameUI;

namespace Tests;

public sealed class TeamPowerTests : SignedInTest
{
    static int Power => Client.Campaign.Team.TotalBattlePoint;
    /// <summary>
    /// Puts a minus before the text when the down arrow is active, which matches the sign of a
    /// formatted negative number, as in -1,234. An absent or hidden tip gives an empty text.
    /// </summary>
    static string Told => UI.Tip.GetBaseUI<TeamPowerChangeTip>(UIType.Tip_TeamPowerChange) is { } tip && tip.Object.ActiveInTree
        ? (tip.goDownArrow.Active ? "-" : "") + tip.txtValueChanged.Value : "";

    [Fact]
    public void One_tip_tells_what_a_deed_of_several_steps_has_changed()
    {
        Client.Login.InitLogin();
        MainUI.Show();
        Frames(5);
        var hero = Client.Campaign.Team.Leader!;
        var (before, piece) = (Power, hero.Equips.First(piece => piece != null)!);
        var slot = piece.Data.EqIndex;
        piece.Unset(false, null);
        Serve();
        var bare = Power;
        Assert.Equal($"{bare - before:#,0}", Told);

        // A weaker piece in its place: the tip tells the loss, not what the new piece brings.
        var weaker = hero.GetOwnEquips(slot).Where(other => other != piece).MinBy(other => other.GearScore)!;
        weaker.Set(hero, null);
        Serve();
        // The new power must lie strictly between the bare one and the first one. Only then does
        // the loss against the first value differ from the gain against the bare one.
        Assert.InRange(Power, bare + 1, before - 1);
        Assert.Equal($"{Power - before:#,0}", Told);

        // Lets the running tip end, so the next loss is told against the power with the weaker
        // piece and not against the first value.
        Seconds(1);
        var worn = Power;
        weaker.Unset(false, null);
        Serve();
        Assert.Equal($"{Power - worn:#,0}", Told);
    }
}
