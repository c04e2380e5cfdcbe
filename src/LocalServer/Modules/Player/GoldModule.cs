using Server.Game;

namespace Server.Modules;

/// <summary>The money tree.</summary>
sealed class GoldModule : Module
{
    JsonObject Tree => Me.Today.Object("MoneyTree");

    /// <summary>[free shakes made, paid shakes made, time, today's log]</summary>
    public object?[] GetMoneyTreeInfo() => [Tree["FreeCount"].Int(), Tree["PayCount"].Int(), Now, Tree.List("Logs")];

    /// <summary>[log of these shakes, gold, its start, today's gold, free shakes made]</summary>
    public object?[] Shake_Free(int count)
    {
        Check(count, Me.Vip.Int("MoneyTreeCount_Free") - Tree["FreeCount"].Int());
        var logs = Enumerable.Range(0, count).Select(_ => Shake()).ToList();
        return [logs, .. Me.Gold.Now, Tree["AccumulatedGold"].Long(), Tree.Count("FreeCount", count)];
    }

    /// <summary>[log of these shakes, gold, its start, today's gold, paid shakes made, unused, unused, gems]</summary>
    public object?[] Shake_Pay(int count)
    {
        Check(count, Me.Vip.Int("MoneyTreeCount_Pay") - Tree["PayCount"].Int());
        List<long[]> logs = [];
        for (var i = 0; i < count; i++)
        {
            var step = (int)Math.Sqrt(Tree["PayCount"].Int());
            Pay(ItemKind.Gem, Misc("Gem") * (step * (step + 1) / 2 + 1));
            logs.Add(Shake());
            Tree.Count("PayCount");
        }
        return [logs, .. Me.Gold.Now, Tree["AccumulatedGold"].Long(), Tree["PayCount"].Int(), null, null, Amount(ItemKind.Gem)];
    }

    static void Check(int count, int left)
    {
        if (count < 1)
            Fail(Code.BadRequest);
        if (count > left)
            Fail(Code.NoTimesLeft);
    }

    /// <summary>[time, gold before the critical hit, its factor]</summary>
    long[] Shake()
    {
        var gold = Misc("Gold_a") + Me.Level * Misc("Gold_b") + Tree["PayCount"].Int() * (Misc("Gold_c") + Misc("Gold_d") * Me.Level);
        var factor = Chance.Next(100) switch
        {
            < 2 => 10,
            < 7 => 5,
            < 27 => 2,
            _ => 1,
        };
        Give(ItemKind.Gold, gold * factor);
        Tree.Count("AccumulatedGold", gold * factor);
        Tree.List("Logs").Add(new JsonArray(Now, gold, factor));
        return [Now, gold, factor];
    }

    long Misc(string name) => (long)Tables.Misc($"MoneyTree.{name}");
}
