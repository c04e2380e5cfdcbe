namespace GameClient;

/// <summary>A kind of hero or monster. The player can own several heroes of one kind.</summary>
public class BaseHeroData
{
    public int ID;
    public string Name;
    public HeroIcon Icon;
    public string Story;
    public CareerData Career;

    /// <summary>Bits: 1 for women, 128, 256 and 512 for the peoples, the others for factions.</summary>
    public int HeroType;

    /// <summary>What calls it; only heroes that can be owned have one.</summary>
    public SoulStone? SoulStone;

    /// <summary>The name of its figure.</summary>
    public string Prefab;

    /// <summary>The stars that it begins with.</summary>
    public int InitRank;

    /// <summary>The gold for beating it: for each star, rating and level.</summary>
    public float GoldReward_a, GoldReward_b, GoldReward_c;

    /// <summary>The value that it begins with, and how much levels and stars count.</summary>
    public float Life_a, Life_b, Life_c, Attack_a, Attack_b, Attack_c, Armor_a, Armor_b, Armor_c;
    public float BaseHatred, AttackHatred, Earnings, AttackRange, MoveSpeed, AttackRate;
    public int MeridianID;
    public List<SkillData> Skills;

    /// <summary>The three talents that a new hero has; an empty slot holds the null talent.</summary>
    public List<TalentData> Talents;
    public List<HistoryData> Historys;

    public BaseHeroData(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        Name = reader.GetValue<string>("Name");
        Icon = new()
        {
            Content = Client.Icon[reader.GetNullable<int>("HeroIcon")],
            Frame = Client.Icon[reader.GetNullable<int>("HeroFrame") ?? Client.System.GetMiscValue<int>("Hero.DefaultHeroFrame")],
        };
        Story = reader.GetValue<string>("Story");
        Career = Client.Hero.GetCareer(reader.GetValue<int>("CareerID"))!;
        HeroType = reader.GetValue<int>("HeroType");
        SoulStone = reader.GetNullable<int>("SoulStoneID") is { } stone ? Client.Item[stone] as SoulStone : null;
        if (SoulStone != null)
            SoulStone.Hero ??= this;
        Prefab = reader.GetValue<string>("Prefab");
        InitRank = reader.GetValue<int>("InitRank");
        (GoldReward_a, GoldReward_b, GoldReward_c) = reader.GetFormula("GoldReward");
        (Life_a, Life_b, Life_c) = reader.GetFormula("Life");
        (Attack_a, Attack_b, Attack_c) = reader.GetFormula("Attack");
        (Armor_a, Armor_b, Armor_c) = reader.GetFormula("Armor");
        BaseHatred = reader.GetValue<float>("BaseHatred");
        AttackHatred = reader.GetValue<float>("AttackHatred");
        Earnings = reader.GetValue<float>("Earnings");
        AttackRange = reader.GetValue<float>("AttackRange");
        MoveSpeed = reader.GetValue<float>("MoveSpeed");
        AttackRate = reader.GetValue<float>("AttackRate");
        MeridianID = reader.GetValue<int>("MeridianType");
        Skills = [.. reader.GetNumbered("Skill{0}_ID", 6).Select(skill => Client.Skill[skill.Value]!)];
        Talents = [.. Enumerable.Range(1, HeroInfo.TalentSlots)
            .Select(slot => reader.GetNullable<int>($"Talent{slot}_ID") is { } talent ? Client.Talent[talent]! : Client.Talent.NullTalent)];
        Historys = [.. reader.GetNumbered("History{0}_ID", HeroInfo.HistorySlots).Select(history => Client.History[history.Value]!)];
    }

    /// <summary>The player can own it.</summary>
    public bool IsHero => SoulStone != null;

    /// <summary>What another hero of this kind is worth.</summary>
    public int SoulStoneConvert => Client.Hero.Ranks[InitRank].SoulStoneConvert;

    /// <summary>What it takes to gain a star: a stone for its first rank, else any.</summary>
    public ItemData? GetHeroFuseItem
    {
        get
        {
            ItemData? any = null;
            foreach (var item in Client.Item)
                if (item.ItemType == ItemType.HeroFuseStone)
                {
                    if (item.ItemParam == InitRank)
                        return item;
                    any ??= item;
                }
            return any;
        }
    }

    /// <summary>A hero to look at, as it would be at first.</summary>
    public HeroInfo CreateHeroInfo() => new(ID * 1000 + 1, 1, 0, 1, 0, 0, 0, 1, null);
}
