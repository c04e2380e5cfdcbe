namespace Server.Game;

/// <summary>One day's opening of the world boss, with the damage that players and residents have dealt there.</summary>
sealed class BossField
{
    /// <summary>Every second resident from the tenth on takes part: again and again, for this many seconds.</summary>
    const int BoutSeconds = 15;
    const int FirstResident = 10;
    const int LastResident = 30;

    /// <summary>A usual team deals its power in this many seconds.</summary>
    const int SecondsPerPower = 4;

    readonly World world;
    readonly string player;
    readonly Row boss;

    /// <param name="player">Any player of the game server.</param>
    /// <param name="day">The midnight at which the field's day begins.</param>
    public BossField(World world, string player, Row row, long day)
    {
        this.world = world;
        this.player = player;
        boss = world.Tables["WorldBoss"].Find(row.Int("BossID"))!;
        ID = row.ID;
        Day = day;
        Opens = day + SecondsOf(row.Text("OpenTime"));
        Closes = day + SecondsOf(row.Text("CloseTime"));
    }

    public int ID { get; }
    public long Day { get; }
    public long Opens { get; }
    public long Closes { get; }

    public bool IsOpen => Opens <= world.Now && world.Now < Closes;

    /// <summary>The entries of the players who have started a fight here, by player id.</summary>
    public JsonObject Fighters => world.Shared(player, $"WorldBoss/{Opens}");

    /// <summary>The ids of the players who have the fight on their screens.</summary>
    public JsonObject Room => world.Shared(player, $"WorldBossRoom/{Opens}");

    public long TotalDamage => Ranking().Sum(row => row.Damage);

    public long Floor => TotalDamage / boss.Long("Life") + 1;

    /// <summary>The residents who fight on every field.</summary>
    public IEnumerable<string> Regulars
    {
        get
        {
            for (var number = FirstResident; number <= LastResident; number += 2)
                yield return $"{World.ServerOf(player)}_{number}";
        }
    }

    /// <summary>Returns the opening of a field that falls on the game's day or on one of the next six.</summary>
    public static BossField Next(World world, string player, Row row)
    {
        var today = DayOf(world, world.Now);
        var day = today.WeekStart + (row.Int("OpenDate") - 1) * GameDay.Length;
        return new(world, player, row, day < today.Start ? day + 7 * GameDay.Length : day);
    }

    /// <summary>Returns the field that opens on the game's day, or else the next one. Its floors and places stay until that day ends.</summary>
    public static BossField OfToday(World world, string player) => OfDay(world, player, world.Now) ?? Current(world, player);

    /// <summary>Returns the field that opens on the game's day to which this moment belongs, if there is one.</summary>
    public static BossField? OfDay(World world, string player, long moment)
    {
        var day = DayOf(world, moment);
        return world.Tables["WorldBossField"].FirstOrDefault(row => row.Int("OpenDate") == day.Weekday) is { } row
            ? new(world, player, row, day.Start)
            : null;
    }

    /// <summary>The date on which the game's day began to which this moment belongs.</summary>
    static GameDay DayOf(World world, long moment) => GameDay.OfCalendar(new GameDay(moment, (int)world.Tables.Misc("DaytimeLine")).Start);

    /// <summary>Returns the field that is open, or else the next one to open.</summary>
    public static BossField Current(World world, string player) =>
        world.Tables["WorldBossField"].Select(row => Next(world, player, row)).OrderBy(field => field.Closes <= world.Now).ThenBy(field => field.Opens).First();

    static long SecondsOf(string time) => time.Split(':').Select(long.Parse).Aggregate((hours, minutes) => hours * 3600 + minutes * 60);

    /// <summary>Returns everybody who has dealt damage, the highest first.</summary>
    public List<(string ID, long Damage)> Ranking() =>
    [
        .. Regulars.Select((id, turn) => (ID: id, Damage: ResidentDamage(id, turn)))
            .Concat(Fighters.Select(fighter => (ID: fighter.Key, Damage: fighter.Value!["TotalDamage"].Long())))
            .Where(row => row.Damage > 0)
            .OrderByDescending(row => row.Damage),
    ];

    /// <summary>Returns 0 for a player without damage.</summary>
    public int PlaceOf(string id) => Ranking().FindIndex(row => row.ID == id) + 1;

    /// <summary>Each resident has a rhythm of its own, so that the order changes during the day.</summary>
    long ResidentDamage(string id, int turn)
    {
        var period = 200 + turn * 7 % 11 * 25;
        var seconds = Math.Max(0, Math.Min(world.Now, Closes) - Opens - turn * 3);
        var fought = seconds / period * BoutSeconds + Math.Min(seconds % period, BoutSeconds);
        return fought * People.Power(world.People(player).LevelOfResident(id)) / SecondsPerPower;
    }

    /// <summary>Returns what a place earns on the present floor, followed by what every fighter gets.</summary>
    public List<Pair> RewardsOf(int place)
    {
        var band = world.Tables["WorldBossReward"].FirstOrDefault(row => row.ID == boss.ID && row.Int("Ranking") >= place);
        if (band is null)
            return [.. boss.Pairs()];
        var floors = Floor - 1;
        return
        [
            .. from n in Enumerable.Range(1, 5)
               where band.Has($"Reward{n}_ID")
               let extra = (long)(floors * (float)band.Number($"Reward{n}_Extra"))
               select new Pair(band.Int($"Reward{n}_ID"), band.Long($"Reward{n}_Amount") + extra),
            .. boss.Pairs(),
        ];
    }
}
