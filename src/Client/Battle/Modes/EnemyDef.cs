namespace GameClient;

/// <summary>An enemy of a map's level, with what one fight adds to it.</summary>
public class EnemyDef
{
    public int ID, Rank, Rating, Level;
    public BossType BossType;

    /// <summary>Shown before the fight.</summary>
    public bool IsShow;

    /// <summary>How likely it carries what the level drops, beside the others; 0 for one that carries nothing.</summary>
    public int Drop;
    public AppearMode AppearMode;

    /// <summary>Which part of its group it comes with, from 0 on.</summary>
    public int AppearBatch;

    /// <summary>For this fight.</summary>
    public HeroInfo? HeroInfo;

    /// <summary>What it carries in this fight.</summary>
    public GameReward? Rewards;

    public EnemyDef() { }

    /// <summary>Stands for a hero that there is.</summary>
    public EnemyDef(HeroInfo info)
    {
        (ID, Rank, Rating, Level) = (info.Data.ID, info.Rank, info.Rating, info.Level);
        AppearMode = AppearMode.Wait;
        HeroInfo = info;
    }

    /// <summary>What a fight has added is shared.</summary>
    public EnemyDef(EnemyDef data)
    {
        (ID, Rank, Rating, Level) = (data.ID, data.Rank, data.Rating, data.Level);
        (BossType, IsShow, Drop, AppearMode, AppearBatch) = (data.BossType, data.IsShow, data.Drop, data.AppearMode, data.AppearBatch);
        (HeroInfo, Rewards) = (data.HeroInfo, data.Rewards);
    }

    public EnemyDef(JObject json)
    {
        (ID, Rank, Rating, Level) = (json["ID"].AsInt(), json["Rank"].AsInt(), json["Rating"].AsInt(), json["Level"].AsInt());
        AppearMode = json["Appear"].OptEnum(AppearMode.Wait);
        BossType = json["BossType"].OptEnum(BossType.Normal);
        AppearBatch = json["Batch"].OptInt(0);
        IsShow = json["IsShow"].OptBool(false);
        Drop = json["Drop"].OptInt(0);
    }

    /// <summary>Brings rewards of its own.</summary>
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
