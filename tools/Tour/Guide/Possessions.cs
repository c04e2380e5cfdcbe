/*
 * Read turns the player's belongings into text by name, and Differences compares two such
 * readings, one from before and one from after a new sign-in.
 */
using GameClient;

namespace Tour;

/// <summary>What the client believes the player owns. A new sign-in must show the same.</summary>
static class Possessions
{
    public static Dictionary<string, string> Read()
    {
        var me = Client.Me;
        var all = new Dictionary<string, string>
        {
            ["name"] = me.Nickname,
            ["gold"] = $"{me.Gold.NowValue}",
            ["experience"] = $"{me.Level.NowValue}",
            ["stamina"] = $"{me.Stamina.NowValue}",
            ["honour"] = $"{me.Honour}",
            ["VIP level"] = $"{me.VIPLevel.Level}",
        };
        // A used-up stack is left out, so that it equals one that is missing in the other reading.
        foreach (var stack in Client.Bag)
            if (stack.Amount != 0)
                all[$"item {stack.Data.ID} {stack.Data.Name}"] = $"{stack.Amount}";
        foreach (var hero in me.GetMyHeros())
            all[$"hero {hero.Data.ID}"] = hero.ToJsonString();
        // The wearer is part of the key: a piece that moves from hero 1 to hero 2 gives two
        // differences, each with "none" on one side.
        foreach (var piece in Client.Equip.GetEquipLVList(int.MaxValue))
            all[$"equipment {piece.ReadID} {piece.Hero?.Data.ID}"] = piece.ToArray().ToString();
        return all;
    }

    /// <summary>
    /// Names from both readings count, so that gains show as well as losses.
    /// </summary>
    public static IEnumerable<string> Differences(Dictionary<string, string> held, Dictionary<string, string> told) =>
        from name in held.Keys.Union(told.Keys)
        let before = held.GetValueOrDefault(name, "none")
        let after = told.GetValueOrDefault(name, "none")
        where before != after
        select $"Client and server disagree on {name}: the client held {before}, a new sign-in shows {after}.";
}
