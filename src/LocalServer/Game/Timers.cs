namespace Server.Game;

/// <summary>What a player waits for is counted from a moment, which lies in the future when the machine's clock was ahead.</summary>
static class Timers
{
    /// <summary>The members of a player's data whose only moments are those since which something lasts.</summary>
    static readonly string[] places = ["Campaign", "Home", "Immortal", "RingTask", "Officer", "ChestField", "Shops", "Arena", "Altar", "Talks"];

    /// <summary>Lets begin now what would begin later.</summary>
    public static void Restart(JsonObject data, long now)
    {
        foreach (var place in places)
            Restart(data[place], now);
    }

    static void Restart(JsonNode? node, long now)
    {
        // No two entries of a list get the same moment, because a fight's log is found by its own.
        if (node is JsonArray list)
            foreach (var (i, element) in list.Index())
                Restart(element, now - (list.Count - 1 - i));
        if (node is not JsonObject members)
            return;
        foreach (var (name, value) in members.ToList())
            if (value.Long() > now)
                members[name] = now;
            else
                Restart(value, now);
    }
}
