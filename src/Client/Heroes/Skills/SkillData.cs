namespace GameClient;

/// <summary>
/// A skill of a hero or monster, or any other attribute modifier such as a potion or title. It has one row per grade; members without
/// a grade parameter use the first row.
/// </summary>
public class SkillData
{
    static readonly SkillParam none = new();

    SkillParam first = none;

    public readonly int ID;

    /// <summary>Holds a timed buff's end time until the buff has been applied to a team.</summary>
    public long EndTime;

    /// <summary>By grade, in the order of the table.</summary>
    public readonly OrderedDictionary<int, SkillParam> SkillParam = [];

    public int MaxRating { get; private set; } = 1;
    public int MinRating { get; private set; } = 1;

    internal SkillData(int id) => ID = id;

    public SkillData(SqliteDataReader reader) : this(reader.GetValue<int>("ID")) => AddSkillParam(new(reader));

    /// <summary>Creates the placeholder for a missing skill.</summary>
    public static SkillData CreateDefault() => new(0);

    public bool IsNullSkill => ID == 0;

    public string Name => first.Name;
    public SpriteData? Icon => first.Icon;
    public string Description => first.Description;
    public float CDTime => first.CDTime;
    public float CDTimeDamping => first.CDTimeDamping;
    public bool Initiative => first.Initiative;
    public bool IsGameSkill => first.IsGameSkill;
    public bool IsShowInGame => first.IsShowInGame;
    public string Prefab => first.Prefab;
    public float Earnings => first.Earnings;
    public List<float?> EffectParams_a => first.EffectParams_a;
    public List<float?> EffectParams_b => first.EffectParams_b;

    public void AddSkillParam(SkillParam row)
    {
        if (!SkillParam.TryAdd(row.Rating, row))
        {
            Log.Error(row.Name + "rating 数据重复");
            return;
        }
        if (SkillParam.Count == 1)
            first = row;
        MinRating = Math.Min(MinRating, row.Rating);
        MaxRating = Math.Max(MaxRating, row.Rating);
    }

    public SkillParam? GetSkillParam(int grade) => SkillParam.GetValueOrDefault(grade);
    public int GetEffectParamCount(int grade) => GetSkillParam(grade)?.EffectParams_a.Count ?? 0;

    public float? GetEffectParam(int index, int level, int grade)
    {
        if (GetSkillParam(grade) is not { } row || index >= row.EffectParams_a.Count)
            return null;
        return row.EffectParams_a[index] + (Math.Max(level, 1) - 1) * (row.EffectParams_b[index] ?? 0);
    }

    /// <summary>Fills in the numbers of the first grade at level 1, whatever the grade of the text, as scripts know it.</summary>
    public string GetDescription(int grade) =>
        FillIn(FillInDamage(GetSkillParam(grade)?.Description ?? "", Earnings, GetEffectParam(0, 1, 1)), GetEffectParamCount(1), i => Short(GetEffectParam(i, 1, 1)));

    /// <summary>
    /// Puts the damage in per cent of the attack in the place of "$0". The first effect parameter adds its share to it, as in most templates.
    /// </summary>
    internal static string FillInDamage(string text, float earnings, float? share) =>
        text.Replace("$0", (earnings * (1 + Client.Game.Restraint) * (100 + (share ?? 0))).ToString("0"));

    /// <summary>Puts the effect parameters in the places of "$1", "$2" and so on.</summary>
    internal static string FillIn(string text, int count, Func<int, string> write)
    {
        for (var i = count; i > 0; i--) // Counts down, because "$1" is a prefix of "$10".
            text = text.Replace("$" + i.ToString(), write(i - 1));
        return text;
    }

    internal static string Short(float? value) => (value ?? 0).ToString("0.##");
}
