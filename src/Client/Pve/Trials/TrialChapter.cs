namespace GameClient;

/// <summary>A trial ground. It opens on certain weekdays, and its stages share one daily number of plays.</summary>
public class TrialChapter
{
    public readonly int ID;
    public readonly string Name;
    public readonly int RequireLevel;
    public readonly TrialType TrialType;
    public readonly int Index;
    public readonly string Advice;

    /// <summary>1 is Monday and 7 is Sunday.</summary>
    public readonly List<int> OpenDay;

    /// <summary>The bits that a hero's type must have; 0 admits every hero.</summary>
    public readonly int HeroType;

    /// <summary>The stages by their index in the chapter.</summary>
    public readonly SortedDictionary<int, TrialInfo> Trials = [];

    /// <summary>Where each stage stands on <see cref="BgImage"/>.</summary>
    public readonly Dictionary<int, Vector2> Path = [];
    public readonly SpriteData BgImage;

    readonly int _PlayLimit;

    public TrialChapter(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        Name = reader.GetValue<string>("Name");
        RequireLevel = reader.GetValue<int>("RequireLevel");
        TrialType = (TrialType)reader.GetValue<int>("TrialType");
        Index = reader.GetValue<int>("ChapterIndex");
        Advice = reader.GetValue<string>("Advice");
        OpenDay = [.. reader.GetValue<string>("OpenDay").Split('|').Select(day => int.Parse(day))];
        _PlayLimit = reader.GetValue<int>("PlayLimit");
        HeroType = reader.GetValue<int>("HeroType");
        BgImage = Client.Icon[reader.GetValue<int>("BgImage")];
        foreach (var point in JArray.Parse(reader.GetValue<string>("Path")))
        {
            var parts = point.AsString().Split(',');
            Path.Add(Path.Count, new(float.Parse(parts[0]), float.Parse(parts[1])));
        }
    }

    static JObject Today => Client.System.DailyValue;

    /// <summary>A limit below 1 means that there is none.</summary>
    public int PlayLimit => _PlayLimit + Client.Me.VIPLevel.Data.TrialEnter;
    public int RemainPlayTimes => PlayLimit < 1 ? 1 : Math.Max(0, PlayLimit - TodayPlayedTimes);
    public int TrialsCount => Trials.Count;

    public int TodayPlayedTimes { get => Today[$"Trial_{ID}_Played"].OptInt(0); set => Today[$"Trial_{ID}_Played"] = value; }

    /// <summary>In percent.</summary>
    public int TrailDropProb { get => Today[$"Trail_{ID}_DropProb"].OptInt(100); set => Today[$"Trail_{ID}_DropProb"] = value; }
    public bool HasDropToday { get => Today[$"Trail_{ID}_DropToday"].OptBool(false); set => Today[$"Trail_{ID}_DropToday"] = value; }

    public bool TodayCanEnter => OpenDay.Contains(Client.System.Day.Weekday) && Client.Me.Level >= RequireLevel;

    /// <summary>Tells why the chapter is closed: the level that it needs, or the time until its next day.</summary>
    public string OpenDesc
    {
        get
        {
            if (Client.Me.Level < RequireLevel)
                return Colored.White($"{Colored.LightRed(RequireLevel)}级解锁");
            return Colored.White($"<size=24>距离开放</size>\n{Colored.LightRed(CommonUtil.GetDayOrTime(SecondsUntilOpen))}");
        }
    }

    /// <summary>The time until its next day of the game begins.</summary>
    internal int SecondsUntilOpen
    {
        get
        {
            var today = Client.System.Day.Weekday;
            var next = OpenDay.FirstOrDefault(day => day > today, OpenDay[0] + 7);
            return (int)(Client.System.Day.Start + (next - today) * GameDay.Length - Client.System.NowTimeStamp);
        }
    }

    public List<ItemData> GetDisplayDropItems() =>
        [.. Trials.Values.SelectMany(trial => trial.Data.GetDisplayDropItems(DisplayDropType.All)).Distinct()];
}
