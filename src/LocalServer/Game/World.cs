using System.Text;

namespace Server.Game;

/// <summary>The state that the services share. Hold <see cref="Lock"/> while using it.</summary>
sealed class World(Storage storage, Tables tables, Action<string> log, TimeProvider clock, Random chance)
{
    static readonly string[] official = ["系统", "公告", "官方", "客服"];

    readonly Dictionary<string, People> people = [];
    readonly ServerClock time = new(storage, clock);

    public Lock Lock { get; } = new();
    public Storage Storage => storage;
    public Tables Tables => tables;
    public Schedule Schedule { get; } = new(tables);
    public GrownAccount Grown => field ??= GrownAccount.Read(tables.Content);
    public Action<string> Log => log;

    /// <summary>Whole seconds since 1970.</summary>
    public long Now => time.Now;

    /// <summary>The one generator behind every draw and drop.</summary>
    public Random Chance => chance;

    public event Action<string>? Broke;

    /// <summary>Logs a mistake of the program, as opposed to a refusal that a player can cause.</summary>
    public void ReportBroken(string line)
    {
        log(line);
        Broke?.Invoke(line);
    }

    /// <summary>Null when nobody has played under this id.</summary>
    public Player? FindPlayer(string id) =>
        storage.Find($"player/{id}") is { } state ? new(id, state, storage.Open($"notes/{id}", () => []), tables, Now) : null;

    /// <summary>Returns a player only to look at, which is quicker. Changes would get lost.</summary>
    public Player? LookAt(string id) =>
        storage.Read($"player/{id}") is { } state ? new(id, state, storage.Read($"notes/{id}") ?? [], tables, Now) : null;

    /// <summary>The number of the server on which a player plays: IDs are "server_number".</summary>
    public static string ServerOf(string player) => player.Split('_')[0];

    /// <summary>Returns a named JSON object, empty at first, that all players of a game server share, such as a ladder.</summary>
    public JsonObject Shared(string player, string name) => storage.Open($"shared/{ServerOf(player)}/{name}", () => []);

    /// <summary>Everybody on the game server of this player.</summary>
    public People People(string player)
    {
        var number = ServerOf(player);
        if (!people.TryGetValue(number, out var known))
            people[number] = known = new(this, Array.Find(Zone.All, zone => zone.Number.Key() == number)!);
        return known;
    }

    public Guilds Guilds(string player) => new(this, player);

    /// <summary>Returns the player on this game server, creating it on the first visit.</summary>
    /// <param name="builtIn">The name of the account if it is one of the developers' two.</param>
    public Player Enter(Zone zone, long user, string? builtIn)
    {
        var id = zone.Player(user);
        var isGrown = builtIn == Accounts.Grown;
        if (FindPlayer(id) is not { } player)
        {
            storage.Put($"player/{id}", []);
            Shared(id, "Players")[id] = Now;
            player = FindPlayer(id)!;
            NewPlayer.Fill(player, tables, Now);
            Hooks.NewPlayer(this, player);
            if (isGrown)
                GrownPlayer.Fill(player, this, Now);
        }
        else
            Hooks.NewPlayer(this, player);
        if (isGrown)
            Hooks.Grown(this, player);
        if (builtIn is Accounts.Grown or Accounts.New)
            player.Notes["IsDeveloper"] = true;
        return player;
    }

    /// <summary>Names are unique within a game server, also to the eye, and none looks like the game's own.</summary>
    /// <exception cref="Refusal">The name is too long, misleading or taken.</exception>
    public void Rename(Player player, string name)
    {
        const int longest = 8;
        name = Seen(name);
        if (name.Length is 0 or > longest || Array.Exists(official, name.Contains))
            throw new Refusal(Code.BadName);
        if (People(player.ID).All().Any(other => other["Nickname"].Text() == name && other["ID"].Text() != player.ID))
            throw new Refusal(Code.NameTaken);
        player.Profile["Nickname"] = name;
    }

    /// <summary>A name without what can't be seen. Some letters and symbols are empty.</summary>
    public static string Seen(string name) => string.Concat(name.EnumerateRunes().Where(sign =>
        sign.Value is ' ' or '\u3000' || (Rune.IsLetter(sign) || Rune.IsNumber(sign) || Rune.IsPunctuation(sign) || Rune.IsSymbol(sign))
        && sign.Value is not ('\u115F' or '\u1160' or '\u2800' or '\u3164' or '\uFFA0'))).Trim();

    public void Forget(long user)
    {
        foreach (var zone in Zone.All)
            Forget(zone.Player(user));
    }

    /// <summary>Erases a player, also from what the others keep.</summary>
    public void Forget(string player)
    {
        if (FindPlayer(player) is null)
            return;
        foreach (var (id, _) in Shared(player, "Players"))
            if (FindPlayer(id) is { } other)
                Hooks.PlayerGone(this, other, player);
        storage.Put($"player/{player}", null);
        storage.Put($"notes/{player}", null);
        Shared(player, "Players").Remove(player);
    }
}
