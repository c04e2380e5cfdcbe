namespace Server.Game;

/// <summary>Everything that the services share. Whoever touches it holds <see cref="Lock"/>.</summary>
sealed class World(Storage storage, Tables tables, Action<string> log)
{
    public Lock Lock { get; } = new();
    public Storage Storage => storage;
    public Tables Tables => tables;
    public Action<string> Log => log;

    public static long Now => DateTimeOffset.UtcNow.ToUnixTimeSeconds();

    /// <summary>None when nobody has played under this id.</summary>
    public Player? FindPlayer(string id) =>
        storage.Find($"player/{id}") is { } state ? new(id, state, storage.Open($"notes/{id}", () => []), tables, Now) : null;

    /// <summary>What the players of one game server share, such as a ladder: a JSON object of that name, empty at first.</summary>
    public JsonObject Shared(string player, string name) => storage.Open($"shared/{player.Split('_')[0]}/{name}", () => []);

    /// <summary>The player on this game server, made at the first visit.</summary>
    public Player Enter(Zone zone, long user, string account)
    {
        var id = zone.Player(user);
        if (FindPlayer(id) is { } known)
            return known;
        storage.Put($"player/{id}", []);
        var player = FindPlayer(id)!;
        NewPlayer.Fill(player, tables, Now);
        if (account == Accounts.Grown)
            GrownPlayer.Fill(player, tables, Now);
        return player;
    }

    public void Forget(long user)
    {
        foreach (var zone in Zone.All)
        {
            storage.Put($"player/{zone.Player(user)}", null);
            storage.Put($"notes/{zone.Player(user)}", null);
        }
    }
}
