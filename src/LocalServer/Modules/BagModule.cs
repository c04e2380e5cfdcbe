using Server.Game;

namespace Server.Modules;

sealed class BagModule : Module
{
    /// <summary>Throws away what is past its time; an item stands there once for each piece.</summary>
    public object?[] CheckItem(int[] items)
    {
        foreach (var item in items.Distinct())
            if (Me.State.Object("Bag")[item.Key()]?["EndTime"] is JsonArray ends)
                Pay(item, Math.Min(Amount(item), ends.Count(end => end.Long() <= Now)));
        return [Changes()];
    }
}
