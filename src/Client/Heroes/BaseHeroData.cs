namespace GameClient;

/// <summary>A kind of hero or monster. The player can own several heroes of one kind.</summary>
public class BaseHeroData
{
    public int ID;
    public string Name;
    public HeroIcon Icon;
    public string Story;
    public CareerData Career;

    /// <summary>Bit flags: 1 for female, 128, 256 and 512 for the races, and the rest for factions.</summary>
    public int HeroType;

    /// <summary>The item that summons the hero; null for monsters.</summary>
    public SoulStone? SoulStone;

    /// <summary>The name of its figure.</summary>
    public string Prefab;

    /// <summary>The initial number of stars.</summary>
    public int InitRank;

    /// <summary>The gold for a kill, per star, per rating and per level.</summary>
    public float GoldReward_a, GoldReward_b, GoldReward_c;

    /// <summary>For each attribute: the base value, the level factor and the star factor.</summary>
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

    /// <summary>Whether players can own it.</summary>
    public bool IsHero => SoulStone != null;

    /// <summary>The soul stones that a duplicate of this hero converts to.</summary>
    public int SoulStoneConvert => Client.Hero.Ranks[InitRank].SoulStoneConvert;

    /// <summary>The fuse stone for gaining a star: the one for the hero's initial rank, or else any.</summary>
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

    /// <summary>Creates a preview hero in its initial state.</summary>
    public HeroInfo CreateHeroInfo() => new(ID * 1000 + 1, 1, 0, 1, 0, 0, 0, 1, null);
}
