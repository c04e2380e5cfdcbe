namespace GameClient;

/// <summary>An enemy in a map's level, with its state for the current fight.</summary>
public class EnemyDef
{
    public int ID, Rank, Rating, Level;
    public BossType BossType;

    /// <summary>Whether the enemy appears in the preview before the fight.</summary>
    public bool IsShow;

    /// <summary>The enemy's weight when the level's drops are distributed; 0 carries nothing.</summary>
    public int Drop;
    public AppearMode AppearMode;

    /// <summary>The zero-based batch of its group in which the enemy appears.</summary>
    public int AppearBatch;

    /// <summary>Created for the current fight.</summary>
    public HeroInfo? HeroInfo;

    /// <summary>What the enemy drops in the current fight.</summary>
    public GameReward? Rewards;

    public EnemyDef() { }

    /// <summary>Creates an enemy from an existing hero.</summary>
    public EnemyDef(HeroInfo info)
    {
        (ID, Rank, Rating, Level) = (info.Data.ID, info.Rank, info.Rating, info.Level);
        AppearMode = AppearMode.Wait;
        HeroInfo = info;
    }

    /// <summary>The copy shares the original's per-fight state.</summary>
    public EnemyDef(EnemyDef data)
    {
        (ID, Rank, Rating, Level) = (data.ID, data.Rank, data.Rating, data.Level);
        BossType = data.BossType;
        IsShow = data.IsShow;
        Drop = data.Drop;
        AppearMode = data.AppearMode;
        AppearBatch = data.AppearBatch;
        (HeroInfo, Rewards) = (data.HeroInfo, data.Rewards);
    }

    public EnemyDef(JObject json)
    {
        ID = json["ID"].AsInt();
        Rank = json["Rank"].AsInt();
        Rating = json["Rating"].AsInt();
        Level = json["Level"].AsInt();
        AppearMode = json["Appear"].OptEnum(AppearMode.Wait);
        BossType = json["BossType"].OptEnum(BossType.Normal);
        AppearBatch = json["Batch"].OptInt(0);
        IsShow = json["IsShow"].OptBool(false);
        Drop = json["Drop"].OptInt(0);
    }

    /// <summary>Whether the enemy has rewards of its own rather than a share of the level's drops.</summary>
    public bool IsSanta => Drop == 0 && Rewards != null;

    public string BossTag => BossType switch
    {
        BossType.Elite => "精英",
        BossType.Nightmare => "噩梦",
        _ => "小怪",
    };

    public HeroData HeroData => Client.Hero[ID]!;

    public HeroIcon GetIcon() => new(HeroData.Data.Icon) { Level = Level, Rank = Rank };

    public JObject ToJson()
    {
        var json = new JObject
        {
            ["ID"] = ID, ["Rank"] = Rank, ["Rating"] = Rating, ["Level"] = Level,
            ["Appear"] = (int)AppearMode, ["BossType"] = (int)BossType, ["Batch"] = AppearBatch,
        };
        if (IsShow)
            json["IsShow"] = true;
        if (Drop > 0)
            json["Drop"] = Drop;
        return json;
    }
}
