/*
 * Signs in a first new player, visits many screens as another account, then signs in a second new
 * player and reports what Knowledge finds inherited between the two snapshots. Arrive takes a
 * snapshot before and after the visits, so anything that outlives a sign-in can show up.
 */
using GameClient;

namespace Tour;

/// <summary>A new player finds the game as another one did at the program's start, although somebody has played in between.</summary>
sealed class Newcomers : IFeature
{
    public string? Account => null;

    public void Walk(Guide guide)
    {
        var first = Arrive(guide, "first");
        guide.SignIn("grown");
        foreach (var place in (string[])["练武台", "试炼", "秘境", "幻境", "仙府", "历练坛", "guild", "mail", "hero", "tasks"])
            Look(guide, place);
        foreach (var entry in (string[])["好友", "装备", "神器", "登仙台", "礼包商城"])
        {
            guide.Tap("更多");
            Look(guide, entry);
        }
        foreach (var inherited in Knowledge.Inherited(first, Arrive(guide, "second")))
            guide.Report(inherited);
    }

    static void Look(Guide guide, string place)
    {
        guide.Tap(place);
        guide.AwaitAnswers();
        guide.BackToCity();
    }

    static Dictionary<string, string> Arrive(Guide guide, string name)
    {
        guide.SignIn(name);
        guide.Seconds(3);
        guide.AwaitAnswers();
        // ID and nickname differ between the two accounts, so they become fixed words before
        // comparing. Both must be non-empty, as Replace throws on an empty search text.
        return Knowledge.Read().ToDictionary(entry => entry.Key, entry => entry.Value.Replace(Client.Me.PlayerID, "ID").Replace(Client.Me.Nickname, "name"));
    }
}
