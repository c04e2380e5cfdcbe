namespace Server.Game;

/// <summary>One run of a scheduled activity, as one player sees it. An end of 0 never comes.</summary>
sealed class Round(string module, JsonObject file, Player player)
{
    /// <summary>The activity's file. All players share it, so it must not be changed.</summary>
    public JsonObject File => file;

    public int ID => file["ID"].Int();

    /// <summary>Differs for each round and each edit of the file.</summary>
    public required int Version { get; init; }
    public required long Start { get; init; }
    public required long End { get; init; }
    public required long ShowStart { get; init; }
    public required long ShowEnd { get; init; }

    public bool IsRunning => player.Now >= Start && !HasEnded;
    public bool HasEnded => End != 0 && player.Now >= End;

    /// <summary>The player's saved progress; it is empty at the start of each round.</summary>
    public JsonObject Progress => player.Notes.Object("Rounds").Object(module).Period(ID.Key(), "Start", Start);

    /// <summary>A copy of the file with the version and the times of this round, as the client reads an activity.</summary>
    public JsonObject Describe()
    {
        var json = file.DeepClone().AsObject();
        json.Remove("When");
        json["Version"] = Version;
        json["StartTime"] = Start;
        json["EndTime"] = End;
        json["ShowTimeBegin"] = ShowStart;
        json["ShowTimeEnd"] = ShowEnd;
        return json;
    }
}
