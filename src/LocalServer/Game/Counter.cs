namespace Server.Game;

/// <summary>A number that grows over time, stored as its value at a moment: {"Value", "Start"} or {"Value", "RestoreStart"}.</summary>
sealed class Counter(JsonObject json, string start, long step, long seconds, long max, long now)
{
    public long Value
    {
        get
        {
            var value = json["Value"].Long();
            return Growing(value) ? Math.Min(max, value + (now - Start) / seconds * step) : value;
        }
    }

    /// <summary>The time since which it has been growing; 0 when it is full.</summary>
    public long Start
    {
        get
        {
            FollowClock();
            return json[start].Long();
        }
    }

    /// <summary>Lets it grow from now on when it was to begin later, by a clock that was ahead.</summary>
    public void FollowClock()
    {
        if (json[start].Long() > now)
            json[start] = now;
    }

    /// <summary>Takes what has grown so far, so that it stays even when the clock was ahead and is put back.</summary>
    public void Keep()
    {
        if (Growing(json["Value"].Long()))
            Add(0);
    }

    public void Add(long amount)
    {
        var from = Growing(json["Value"].Long()) ? now - (now - Start) % seconds : now;
        var value = Value + amount;
        json["Value"] = value;
        json[start] = value < max ? from : 0;
    }

    /// <summary>As replies tell it: [value, start], to be spread into them. The start is that of the last gain, which the value already holds.</summary>
    public object?[] Now => [Value, Growing(Value) ? now - (now - Start) % seconds : Start];

    bool Growing(long value) => value < max && Start != 0;
}
