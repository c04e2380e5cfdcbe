namespace Server.Game;

abstract partial class Module
{
    /// <summary>Another module that works within this request.</summary>
    protected T Other<T>() where T : Module, new() => (T)new T().For(call);

    /// <summary>
    /// Returns a player as an opponent: the profile with a team and what strengthens it. The team is the one in the player's
    /// notes under this name, or else their first team.
    /// </summary>
    protected JsonObject Rival(string id, string teamNote)
    {
        var rival = People.Profile(id) ?? throw new Refusal(Code.NoSuchPlayer);
        rival["Team"] = TeamOf(id, teamNote);
        if (World.FindPlayer(id) is not { } player)
            return rival;
        rival["ComboSkill"] = player.ComboSkills?.DeepClone();
        rival["Buff"] = player.State["Buff"]?.DeepClone();
        rival["TimeBuff"] = player.State["LimitTimeBuff"]?.DeepClone();
        rival["StampID"] = player.State["Officer"]?["NowStampID"]?.DeepClone();
        return rival;
    }

    protected JsonArray TeamOf(string id, string teamNote) =>
        World.FindPlayer(id) is { } player && player.Notes[teamNote] is JsonArray team && team.Any(hero => hero is not null)
            ? new([.. team.Select(hero => player.State.Object("Hero")[hero.Long().Key()]?.DeepClone())])
            : People.TeamAgainst(Me, id);

    /// <summary>The ids of the others who have a team, the nearest to a level first.</summary>
    protected IEnumerable<string> RivalsNear(int level) => People.All()
        .OrderBy(other => Math.Abs(other["Level"].Int() - level))
        .Select(other => other["ID"].Text())
        .Where(id => id != Me.ID && People.Team(id).Any(hero => hero is not null));

    /// <summary>Refuses the request below the player level at which a function opens.</summary>
    protected void RequireFunction(string name)
    {
        if (Me.Level < Tables.OpeningLevel(name))
            Fail(Code.NotYet);
    }

    /// <summary>Ends the fight that a ladder's notes hold under "Fighting". A result counts only for a fight that was started, and once.</summary>
    protected static void EndFight(JsonObject notes, string opponent)
    {
        if (notes["Fighting"].Text() != opponent || !notes.Remove("Fighting"))
            Fail(ArenaCode.NoFight);
    }

    /// <summary>Sells a ticket that gives back all of a ladder's daily fights. Returns [gems, tickets bought today].</summary>
    /// <param name="ladder">The start of the ladder's tuning keys and daily counts: "Arena".</param>
    protected object?[] SellTicket(string ladder)
    {
        if (Me.Today[$"{ladder}_Played"].Long() < Tables.Misc($"{ladder}.PlayLimit"))
            Fail(ArenaCode.FightsLeft);
        var bought = Me.Today.Count($"{ladder}_BuyTicket");
        if (bought > Me.Vip.Int($"LimitBuy{ladder}Ticket"))
            Fail(Code.NoTimesLeft);
        Pay(ItemKind.Gem, Tables.Misc($"{ladder}.BuyTicketGemCost"));
        Me.Today[$"{ladder}_Played"] = 0;
        return [Amount(ItemKind.Gem), bought];
    }

    /// <summary>Counts one of a ladder's daily fights, and returns how many were fought today.</summary>
    protected long UseFight(string ladder)
    {
        var played = Me.Today.Count($"{ladder}_Played");
        if (played > Tables.Misc($"{ladder}.PlayLimit"))
            Fail(Code.NoTimesLeft);
        return played;
    }

    /// <summary>Returns a ladder's history, the newest first: each opponent's profile with these members of the entry.</summary>
    protected List<JsonObject> History(JsonArray log, params string[] members)
    {
        List<JsonObject> rows = [];
        foreach (var entry in log.Reverse())
        {
            if (People.Profile(entry!["Enemy"].Text()) is not { } row)
                continue;
            foreach (var name in members)
                row[name] = entry[name]?.DeepClone();
            rows.Add(row);
        }
        return rows;
    }
}
