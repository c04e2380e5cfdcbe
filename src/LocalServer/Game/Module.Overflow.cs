namespace Server.Game;

abstract partial class Module
{
    /// <summary>The items for which the bags had no room. They wait until the player takes them or lets them go.</summary>
    protected JsonArray Overflow => Me.State.Object("CacheData").Object("BagCache").List("Items");

    /// <summary>Gives as much as fits into the bag and returns that. The rest waits in the overflow.</summary>
    protected Pair GiveWhatFits(Pair found)
    {
        var item = Tables["Item"].Find(found.Item)!;
        var fitting = found.Amount;
        if (Me.FreeRooms(item.Int("ItemClass")) is { } rooms)
        {
            var perRoom = item.Long("MaxAmount");
            var inLastRoom = (perRoom - Amount(item.ID) % perRoom) % perRoom;
            fitting = Math.Min(fitting, Math.Max(0, rooms) * perRoom + inLastRoom);
        }
        Give(item.ID, fitting);
        if (fitting == found.Amount)
            return found;
        if (Overflow.FirstOrDefault(waiting => waiting.At(0).Int() == item.ID) is not { } entry)
            Overflow.Add(entry = new JsonArray(item.ID, 0));
        entry[1] = entry[1].Long() + found.Amount - fitting;
        return found with { Amount = fitting };
    }

    /// <summary>Returns [the items received, bag changes, all that waits in the overflow].</summary>
    protected object?[] GiveLoot(List<Pair> loot)
    {
        var received = loot.ConvertAll(GiveWhatFits);
        return [received.FindAll(item => item.Amount > 0), Changes(), Overflow];
    }
}
