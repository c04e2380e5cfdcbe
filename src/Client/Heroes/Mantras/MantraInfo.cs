namespace GameClient;

/// <summary>One mantra of one hero. Its level gives no attributes; it is the limit for the levels of its buffs.</summary>
public class MantraInfo
{
    public readonly MantraData Data;
    public readonly HeroInfo Hero;
    public readonly MantraLevel Level;

    /// <summary>By skill id, in the order of the mantra's row.</summary>
    public readonly OrderedDictionary<int, MantraBuffInfo> Buffs = [];

    public MantraInfo(HeroInfo hero, MantraData data, int level, int exp)
    {
        Data = data;
        Hero = hero;
        Level = new(level, exp);
        Level.OnLevelChange += OnLevelChange;
        foreach (var skill in data.Buffs)
            Buffs.Add(skill.ID, new(this, skill, 0));
    }

    public MantraInfo(HeroInfo hero, int mantraId, int level, int exp) : this(hero, Client.Mantra[mantraId]!, level, exp) { }

    public MantraInfo(HeroInfo hero, JObject json) : this(hero, json["ID"].AsInt(), json["Level"].AsInt(), json["Exp"].AsInt()) =>
        InitBuff(json["Buff"].GetObject());

    public bool Unlocked => Level > 0;
    public int MaxLevel => Level.MaxLevel;
    public bool IsMaxLevel => Level.IsMaxLevel;
    public MantraLevelData LevelData => Client.Mantra.GetLevelData(Level)!;

    /// <summary>The total experience at which the next level begins.</summary>
    public int UpgradeExp => LevelData.MantraExp;

    /// <param name="json">The levels of buffs by their skill ids.</param>
    public void InitBuff(JObject? json)
    {
        foreach (var id in json?.Keys ?? [])
        {
            var skill = Client.Skill[Columns.Whole(id)]!;
            Buffs[skill.ID] = new(this, skill, json![id].AsInt());
        }
    }

    /// <summary>Leaves the experience alone and raises no event.</summary>
    public void SetLevel(int level) => Level.SetLevelOnly(Math.Min(level, MaxLevel));

    public MantraIntensifier GetIntensifier() => new(this);

    /// <summary>A patch point for scripts.</summary>
    public void OnLevelChange(int old, int now) { }

    public JObject toJson()
    {
        var buffs = new JObject();
        foreach (var (id, buff) in Buffs)
            buffs[$"{id}"] = buff.BuffInfo.Level;
        return new() { ["ID"] = Data.ID, ["Level"] = Level.Level, ["Exp"] = Level.Exp, ["Buff"] = buffs };
    }
}
