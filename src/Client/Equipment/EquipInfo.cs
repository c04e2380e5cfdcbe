namespace GameClient;

/// <summary>One piece of equipment: in the player's bag, on any player's hero, or behind a chat link.</summary>
public partial class EquipInfo : NotifySource
{
    /// <summary>The skills of equipment are numbered after a hero's own.</summary>
    const int FirstSkillIndex = 4;

    public EquipData Data;
    public int Grade;
    public int IntensifyLevel { get; set => field = Math.Min(value, Client.Equip.MaxIntensifyLevel); }

    /// <summary>The piece's own level, which a hero must have reached to wear it.</summary>
    public int HeroLevel;

    /// <summary>Counts the pieces of one equipment id in the bag from 1; 0 while the piece is worn.</summary>
    public int Index;

    /// <summary>The wearer; null in the bag.</summary>
    public HeroInfo? Hero;

    /// <summary>An entry is null when the tables don't know the suit.</summary>
    public readonly List<EquipSuitData?> Suit = [];
    public readonly List<SkillInfo> Skills = [];

    /// <summary>The rolled values: the whole part of each names an attribute, the fraction is its roll.</summary>
    readonly List<float> attrFloat = [];
    readonly List<float> simpleFloatAttrRatio = [];

    /// <summary>The skill ids as they were received, to be written back unchanged.</summary>
    JArray? skillJa = [];
    bool isReaded = true;

    /// <param name="jArray">The form of replies and chat links, as <see cref="ToArray"/> writes it.</param>
    public EquipInfo(JArray jArray) => InitInfo(jArray);

    public EquipInfo(JObject json, int index)
    {
        Data = Client.Equip[json["ID"].AsInt()]!;
        Grade = json["Grade"].AsInt();
        HeroLevel = json["HeroLevel"].OptInt(1);
        Index = index;
        ReadDetails(json);
    }

    public EquipInfo(JObject? json, HeroInfo hero)
    {
        Hero = hero;
        if (json is null)
            return;
        Data = Client.Equip[json["ID"].OptInt(0)]!;
        Grade = json["Grade"].OptInt(0);
        HeroLevel = json["HeroLevel"].OptInt(Data?.MinHeroLevel ?? 0);
        ReadDetails(json);
    }

    /// <summary>The red dot of a new piece.</summary>
    public NotifyMark? Notify => NotifyMark;

    public string EquipName => IntensifyLevel == 0 ? Data.Name : $"{Data.Name}+{IntensifyLevel}";
    public bool IsBind => Hero != null;
    public bool IsMyEquip => Client.Equip.IsMyEquip(this);
    public string ReadID => $"{Data.ID}_{Index}";
    public List<float> FloatAttrRatio => SimplyAttToFull(simpleFloatAttrRatio);

    public EquipGrade? GetGradeData() => Client.Equip.gradeList.GetValueOrDefault(Grade);

    public bool Readed
    {
        get => isReaded;
        set
        {
            if (!Client.Bag.EquipReadList.TryGetValue(ReadID, out var saved))
                return;
            isReaded = value;
            CheckNotify();
            if (saved == value)
                return;
            Client.Bag.EquipReadList[ReadID] = value;
            Client.Bag.SaveEquipReadInfo();
        }
    }

    protected override bool IsLit => !Readed;
    protected override NotifyMark?[] ParentMarks => [Client.Bag.NewEquipNotify];

    /// <summary>Reads what <see cref="ToArray"/> writes. The array may end after its fifth entry.</summary>
    public void InitInfo(JArray jArray)
    {
        Data = Client.Equip[jArray[0].AsInt()]!;
        Index = jArray[1].AsInt();
        Grade = jArray[2].AsInt();
        IntensifyLevel = jArray[3].AsInt();
        HeroLevel = jArray[4].AsInt();
        Fill(simpleFloatAttrRatio, Entry(5), code => code.AsFloat());
        Fill(attrFloat, Entry(6), value => value.AsFloat());
        if (jArray.Count > 7)
            ReadGems(Entry(7));
        else
            gemValues.Clear();
        Fill(Suit, Entry(8), id => Client.Equip.GetSuitData(id.AsInt()));
        ReadSkills(Entry(9));
        if (jArray.Count > 9)
            skillJa = Entry(9);
        CalcBattlePoint();

        JArray? Entry(int position) => position < jArray.Count ? jArray[position].GetArray() : null;
    }

    public JArray ToArray() =>
    [
        Data.ID,
        Index,
        Grade,
        IntensifyLevel,
        HeroLevel,
        JArray.From(simpleFloatAttrRatio, code => code),
        JArray.From(attrFloat, value => value),
        JArray.From(gemValues, gem => gem),
        JArray.From(KnownSuits, suit => suit.ID),
        skillJa,
    ];

    void ReadDetails(JObject json)
    {
        IntensifyLevel = json["IntensifyLevel"].OptInt(0);
        ReadGems(json["Gems"].GetArray());
        Fill(simpleFloatAttrRatio, json["FloatAttr"].GetArray(), code => code.AsFloat());
        Fill(attrFloat, json["Attr"].GetArray(), value => value.AsFloat());
        Fill(Suit, json["Suit"].GetArray(), id => Client.Equip.GetSuitData(id.AsInt()));
        skillJa = json["Skill"].GetArray();
        ReadSkills(skillJa);
        CalcBattlePoint();
    }

    void ReadSkills(JArray? ids)
    {
        Skills.Clear();
        foreach (var id in ids ?? [])
            if (Client.Equip.GetSkillData(id.AsInt())?.Skill is { } skill)
                Skills.Add(new(Hero, skill, FirstSkillIndex + Skills.Count, HeroLevel) { Unlocked = true });
    }

    static void Fill<T>(List<T> list, JArray? entries, Func<JToken, T> read)
    {
        list.Clear();
        if (entries is not null)
            list.AddRange(entries.ToList(read));
    }

    /// <summary>Unpacks ratio codes: the whole part of a code is a position in the result, ten times its fraction the ratio there.</summary>
    public List<float> SimplyAttToFull(List<float> spl)
    {
        List<float> ratios = [0];
        foreach (var code in spl)
        {
            var position = Math.Abs((int)code);
            while (ratios.Count <= position)
                ratios.Add(0);
            ratios[position] = (code > 0 ? code - position : code + position) * 10;
        }
        return ratios;
    }

    /// <summary>For developers: replaces the ratios, position by position. A code can hold a ratio between -10 and 10.</summary>
    public void GM_SetEquipAttribute(float[] changeValue, Action<bool>? onDone) =>
        ModEquip.Request("GM_SetEquipAttribute", [Data.ID, Index, JArray.From(changeValue, value => value)], _ =>
        {
            var ratios = FloatAttrRatio;
            simpleFloatAttrRatio.Clear();
            for (var i = 0; i < ratios.Count; i++)
            {
                var ratio = i < changeValue.Length ? changeValue[i] : ratios[i];
                simpleFloatAttrRatio.Add((ratio < 0 ? -i : i) + ratio / 10);
            }
        }, onDone);

    /// <summary>Sends a request about this piece. The id of its wearer, if it has one, follows the arguments.</summary>
    void Request(string action, JArray arguments, Action<JArray> onSuccess, Action<bool>? onDone)
    {
        JArray all = [Data.ID, Index, .. arguments];
        if (Hero != null)
            all.Add(Hero.Data.ID);
        ModEquip.Request(action, all, onSuccess, onDone);
    }
}
