namespace GameClient;

/// <summary>A skill at one of its grades.</summary>
public class SkillParam
{
    public string Name = "";
    public int Rating;
    public SpriteData? Icon;

    /// <summary>"$1" stands for the first effect parameter.</summary>
    public string Description = "";

    /// <summary>The cooldown in seconds at level 1, and its change per level.</summary>
    public float CDTime, CDTimeDamping;

    /// <summary>Whether the skill is active rather than passive.</summary>
    public bool Initiative;

    /// <summary>Whether the skill spawns an object in battle rather than only changing attributes.</summary>
    public bool IsGameSkill;
    public bool IsShowInGame;

    /// <summary>The template of a battle skill, or the keywords for <see cref="BuffInfo.ApplySkillAttr"/>.</summary>
    public string Prefab = "";

    /// <summary>The factor by which the fighter's power contributes.</summary>
    public float Earnings;

    /// <summary>Effect parameters: their values at level 1, and what each further level adds. Both lists are of one length.</summary>
    public readonly List<float?> EffectParams_a = [], EffectParams_b = [];

    public int UnlockNeedRating, UnlockNeedGold, MaxLevel;

    /// <summary>The price of level 2, and the increase for each further level.</summary>
    public int UpgradeGoldCost_a, UpgradeGoldCost_b;

    /// <summary>The item needed for the next grade.</summary>
    public ItemData? UpRatingNeedItem;
    public int UpRatingNeedAmount;

    internal SkillParam() { }

    public SkillParam(SqliteDataReader reader)
    {
        Name = reader.GetNullableString("Name") ?? "";
        Rating = reader.GetValue<int>("Rating");
        Icon = Client.Icon[reader.GetNullable<int>("Icon")];
        Description = reader.GetNullableString("Description") ?? "";
        ReadCDTime(reader.GetValue<string>("CDTime").Split('|'));
        Initiative = reader.GetValue<bool>("Initiative");
        IsGameSkill = reader.GetValue<bool>("IsGameSkill");
        IsShowInGame = reader.GetValue<bool>("IsShowInGame");
        Prefab = reader.GetValue<string>("Prefab");
        Earnings = reader.GetValue<float>("Earnings");
        ReadEffectParams(reader.GetValue<string>("EffectParam"));
        UnlockNeedRating = reader.GetValue<int>("UnlockNeedRating");
        UnlockNeedGold = reader.GetValue<int>("UnlockNeedGold");
        MaxLevel = reader.GetValue<int>("MaxLevel");
        var cost = reader.GetValue<string>("UpgradeGoldCost").Split('|');
        (UpgradeGoldCost_a, UpgradeGoldCost_b) = (Columns.Whole(cost[0]), Columns.Whole(cost[1]));
        UpRatingNeedItem = Client.Item[reader.GetValue<int>("UpRatingNeedItem")];
        UpRatingNeedAmount = reader.GetValue<int>("UpRatingNeedAmount");
    }

    void ReadCDTime(string[] parts)
    {
        if (parts.Length is 1 or 2)
        {
            CDTime = Columns.Decimal(parts[0]);
            CDTimeDamping = parts.Length == 2 ? Columns.Decimal(parts[1]) : 0;
            return;
        }
        CDTime = -1;
        Log.Error("技能参数个数错误：" + Name);
    }

    void ReadEffectParams(string cell)
    {
        foreach (var element in cell.Split('_'))
        {
            var parts = element.Split('|');
            if (element != "" && parts.Length != 2)
                Log.Error("SkillParam incorrect! Param=" + cell);
            EffectParams_a.Add(Number(element, parts, 0));
            EffectParams_b.Add(Number(element, parts, 1));
        }
    }

    static float? Number(string element, string[] parts, int place)
    {
        if (place < parts.Length && float.TryParse(parts[place], out var number))
            return number;
        if (element != "")
            Log.Info(element);
        return null;
    }
}
