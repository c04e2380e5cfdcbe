namespace GameClient;

/// <summary>A hero instance: the player's own, another player's, a chat link, a preview or an enemy.</summary>
public partial class HeroInfo
{
    /// <summary>Null if the id is unknown, which makes the instance unusable.</summary>
    public HeroData Data;
    public HeroRank Rank;
    public HeroRating Rating;
    public HeroLevel Level;
    public int FuseExp;

    /// <summary>One for each skill of its kind, in that order.</summary>
    public List<SkillInfo> Skills = [];

    /// <summary>Null unless a player owns the hero.</summary>
    public HeroSpecialSkillInfo? HeroSpecialSkill;

    /// <summary>The combos that the hero's team grants for a fight.</summary>
    public List<ComboSkillInfo>? ComboSkillInfos = [];
    public List<BuffInfo>? Buffs = [];

    /// <summary>The combos granted by owning heroes.</summary>
    public List<ComboSkillInfo>? OwnComboSkillInfos = [];

    /// <param name="heroID">The id of a <see cref="HeroData"/>.</param>
    /// <param name="skills">Entries as <see cref="SkillInfo.InitInfo"/> reads them.</param>
    public HeroInfo(int heroID, int rank, int rating, int level, int exp, int meridianLevel, int stoneInNextLevel, int meridianRank, JArray? skills)
    {
        Data = Client.Hero[heroID]!;
        if (Data == null)
        {
            Log.Error("Can not find hero with ID: " + heroID);
            return;
        }
        Rank = new(this, Math.Max(rank, Data.Data.InitRank));
        Rating = new(this, rating);
        Level = new(level, exp);
        Level.OnLevelChange += OnLevelChange;
        for (var i = 0; i < Data.Data.Skills.Count; i++)
            Skills.Add(new(this, Data.Data.Skills[i], i));
        SyncSkill(skills);
        CreateTalents();
        CreateSpiritStones();
        CreateHistorys();
        if (Data.Data.MeridianID != 0)
            Meridian = new(this, meridianRank, meridianLevel, stoneInNextLevel);
        CreateMantras();
        CalcProperty();
    }

    /// <param name="json">A hero in the server's format.</param>
    public HeroInfo(JObject json) : this(
        json["ID"].AsInt(), json["Rank"].AsInt(), json["Rating"].AsInt(), json["Level"].AsInt(), json["Exp"].OptInt(0), 0, 0, 1, json["Skill"].GetArray())
    {
        if (Data == null)
            return;
        HeroSpecialSkill = new(json["SpecSkill"].OptInt(0), this);
        ReadEquips(json["Equip"].OptArray());
        ReadSpiritStones(json["Spirit"].GetArray());
        ReadHistorys(json["History"].GetArray());
        ReadTalents(json["Talent"].GetArray());
        if (json["Meridian"] is JObject meridian)
            Meridian = new(this, meridian["MeridianRank"].OptInt(1), meridian["Level"].OptInt(0), meridian["StoneCount"].OptInt(0));
        ReadMantras(json["Mantra"].GetObject());
        FuseExp = json["FuseExp"].OptInt(0);
        CalcProperty();
    }

    public HeroInfo(string jsonStr) : this(JObject.Parse(jsonStr)) { }

    /// <param name="json">The output of <see cref="toArray"/>.</param>
    public HeroInfo(JArray json) : this(
        json[0].AsInt(), json[1].AsInt(), json[2].AsInt(), json[3].AsInt(), json[4].OptInt(0), 0, 0, 1, json[5].GetArray())
    {
        if (Data == null)
            return;
        ReadTalents(json[6].AsArray());
        ReadEquips(json[7].OptArray());
        ReadHistorys(json[9].GetArray());
        ReadMantras(json[10].GetArray());
        CalcProperty();
    }

    /// <summary>The fraction of life with which the hero enters a conquest fight, on the player's or the enemy's side.</summary>
    public float ConquestLife { get => Client.Conquest.GetHeroLife(Data.ID); set => Client.Conquest.SetHeroLife(Data.ID, value); }
    public float ConquestEnemyLife { get => Client.Conquest.GetEnemyLife(Data.ID); set => Client.Conquest.SetEnemyLife(Data.ID, value); }

    public HeroIcon GetIcon() => new(Data.Data.Icon) { Level = Level, Rank = Rank };

    public SkillInfo? GetSkill(int skillId)
    {
        foreach (var skill in Skills)
            if (skill.Data.ID == skillId)
                return skill;
        return null;
    }

    /// <summary>Updates the hero's skills, ignoring entries for skills that it does not have.</summary>
    public void SyncSkill(JArray? skills)
    {
        for (var i = 0; i < skills?.Count; i++)
            GetSkill(skills[i][0].AsInt())?.InitInfo(skills[i].AsArray(), i);
    }

    public void OnLevelChange(int oldLevel, int newLevel) => CalcProperty();

    /// <summary>For scripts.</summary>
    public void OnRuneStoneLevelChange(int oldLevel, int newLevel) => CalcProperty();

    public void LoadComboSkills(List<ComboSkillInfo>? skills)
    {
        ComboSkillInfos = skills;
        CalcProperty();
    }

    public void LoadOwnComboSkills(List<ComboSkillInfo>? skills)
    {
        OwnComboSkillInfos = skills;
        CalcProperty();
    }

    public void LoadBuffs(List<BuffInfo>? buffs)
    {
        Buffs = buffs;
        CalcProperty();
    }

    /// <summary>A summary that can't be read back.</summary>
    public virtual JObject ToJson() => new()
    {
        ["ID"] = Data.ID,
        ["Rank"] = (int)Rank,
        ["Rating"] = (int)Rating,
        ["Level"] = (int)Level,
        ["Exp"] = Level.Exp,
        ["Skill"] = JArray.From(Skills, skill => skill.Level),
        ["Spirit"] = JArray.From(SpiritStones, stone => stone.Equiped),
        ["History"] = WriteHistorys(),
    };

    public virtual string ToJsonString() => ToJson().ToString();

    /// <summary>The short form used in chat links.</summary>
    public JArray toArray() =>
    [
        Data.ID,
        (int)Rank,
        (int)Rating,
        (int)Level,
        Level.Exp,
        JArray.From(Skills, skill => skill.ToJsonArray()),
        JArray.From(Talents, talent => talent.Data.IsNullTalent ? null : talent.toArray()),
        EquipsToArray(),
        new JArray { (int)Rank, Rank.CurrentUsedSoulStone, 0 },
        WriteHistorys(),
        JArray.From(Mantras.Values, mantra => mantra.toJson()),
    ];
}
