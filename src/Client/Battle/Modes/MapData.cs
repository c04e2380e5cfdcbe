namespace GameClient;

/// <summary>The table data of a map: its scene, enemies and drops.</summary>
public class MapData
{
    public int MapID;
    public string SceneName = "", BgMusic = "";
    public LevelData? LevelData;
    public readonly List<DropItemData> DropItems = [];

    /// <summary>Multiplies the attributes of the map's bosses.</summary>
    public PrimaryAttr AttrFactor = 1;

    /// <summary>The level of the enemies' skills as a fraction of their own level.</summary>
    public float SkillFactor = 1;

    /// <summary>Reads the columns that the tables of stages share: scene, music and the enemies' strength.</summary>
    protected void ReadField(SqliteDataReader reader)
    {
        SceneName = reader.GetValue<string>("SceneName");
        BgMusic = reader.GetValue<string>("BgMusic");
        AttrFactor.Life = reader.GetValue<float>("LifeFactor");
        AttrFactor.Attack = reader.GetValue<float>("AttackFactor");
        AttrFactor.Armor = reader.GetValue<float>("ArmorFactor");
        SkillFactor = reader.GetValue<float>("SkillFactor");
    }

    /// <param name="levelDataJson">Empty for a level without enemies.</param>
    public virtual void SetLevelData(string levelDataJson) => LevelData = levelDataJson == "" ? new() : new(JObject.Parse(levelDataJson));

    /// <param name="dropitemJson">Empty when nothing drops.</param>
    public virtual void SetDropItems(string dropitemJson)
    {
        DropItems.Clear();
        if (dropitemJson != "")
            DropItems.AddRange(JArray.Parse(dropitemJson).ToList(drop => new DropItemData(drop.AsObject())));
    }

    IEnumerable<DropItemData> Shown(DisplayDropType type) => DropItems.Where(drop => drop.IsShow && type switch
    {
        DisplayDropType.Normal => !drop.IsBossDrop,
        DisplayDropType.Boss => drop.IsBossDrop,
        _ => true,
    });

    /// <summary>Returns the drops shown to the player, boss drops last.</summary>
    public List<DropItemData> GetDropItems(DisplayDropType type) => [.. Shown(type).OrderBy(drop => drop.IsBossDrop)];
    public List<ItemData> GetDisplayDropItems(DisplayDropType type) => [.. Shown(type).Select(drop => drop.Item)];

    /// <summary>The reward for the first victory.</summary>
    public List<RewardItemInfo> GetFirstDropItems() =>
        [.. DropItems.Where(drop => drop.FirstDrop >= 1).Select(drop => new RewardItemInfo(drop.Item, drop.FirstDrop))];

    IEnumerable<EnemyDef> Enemies => LevelData?.EnemyGroups.SelectMany(group => group.Enemys) ?? [];

    public List<EnemyDef> GetEnemyList(bool isBoss) => [.. Enemies.Where(enemy => enemy.BossType != BossType.Normal == isBoss)];

    /// <summary>Returns the enemies shown before the fight, bosses last.</summary>
    public List<EnemyDef> GetDisplayEnemyTeam() => [.. Enemies.Where(enemy => enemy.IsShow).OrderBy(enemy => enemy.BossType != BossType.Normal)];

    public HeroData? GetBossInfo() => Enemies.FirstOrDefault(enemy => enemy.BossType != BossType.Normal)?.HeroData;
}
