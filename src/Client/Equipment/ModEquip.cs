/*
 * Reads the equipment, gem, suit and skill tables into dictionaries and answers lookups, most of
 * which give null for an unknown key. InitData has to run before InitInfo, which switches on
 * notification for the loaded rows and then builds the player's pieces from JSON. ResetInfo undoes
 * InitInfo but leaves the tables loaded. Server calls go through Request, and helpers such as
 * AddInfos and SetStamina apply parts of the replies for the smelting methods.
 */
namespace GameClient;

/// <summary>The equipment tables, and the pieces in the player's bag. Worn pieces are in <see cref="HeroInfo.Equips"/> instead.</summary>
public partial class ModEquip : ClientModule
{
    /// <summary>
    /// InitData raises this to the highest level in the intensify table; it stays 1 when the table
    /// has no rows.
    /// </summary>
    public int MaxIntensifyLevel = 1;

    /// <summary>By slot index.</summary>
    public readonly SortedList<int, EquipType> typeList = [];
    public readonly SortedList<int, EquipGrade> gradeList = [];
    public readonly Dictionary<int, EquipAttrFac> equipAttrFacs = [];
    public readonly Dictionary<int, EquipDropData> dropList = [];

    /// <summary>
    /// Ordered, so that GetDataList gives the rows in the order in which they were added.
    /// </summary>
    readonly OrderedDictionary<int, EquipData> equipList = [];
    readonly Dictionary<int, float> attrRatioDic = [];
    readonly Dictionary<int, EquipIntensifyData> EquipIntensifyDic = [];
    readonly Dictionary<int, EquipBuildData> EquipBuilds = [];
    readonly Dictionary<int, EquipGemData> GemDatas = [];
    readonly Dictionary<int, GemCompoundData> GemCompounds = [];
    readonly Dictionary<int, EquipSuitData> suitDic = [];
    readonly Dictionary<int, EquipSkillData> skillDic = [];

    public readonly NotifyMark notifyMark = new();
    public readonly NotifyMark CompoundNotifyMark = new();

    /// <summary>The level of the lowest forge recipes.</summary>
    public int MinBuildLevel = 100;

    /// <summary>
    /// InitData sets both bounds to fixed numbers, and the smithy pages clamp a typed level to
    /// them.
    /// </summary>
    public int MaxHeroLevel { get; private set; }
    public int MinHeroLevel { get; private set; }

    public EquipData? this[int id] => equipList.GetValueOrDefault(id);
    public List<EquipData> GetDataList() => [.. equipList.Values];
    /// <summary>
    /// The types are keyed by slot index, so finding one by its ID takes a scan.
    /// </summary>
    public EquipType? GetTypeByID(int id) => typeList.Values.FirstOrDefault(type => type.ID == id);
    public EquipType? GetTypeByIndex(int index) => typeList.GetValueOrDefault(index);
    public EquipSuitData? GetSuitData(int id) => suitDic.GetValueOrDefault(id);
    public EquipSkillData? GetSkillData(int id) => skillDic.GetValueOrDefault(id);
    public EquipIntensifyData? GetEquipIntensifyData(int level) => EquipIntensifyDic.GetValueOrDefault(level);
    public GemCompoundData? GetGemCompoundData(int id) => GemCompounds.GetValueOrDefault(id);
    public EquipGemData? GetGemData(int id) => GemDatas.GetValueOrDefault(id);

    public SystemFunc? GetFunc() => Client.FuncMgr.GetFunc("Equip");
    public SystemFunc? GetIntensifyFunc() => Client.FuncMgr.GetFunc("Equip.Intensity");
    public SystemFunc? GetDefuseFunc() => Client.FuncMgr.GetFunc("Equip.Defuse");
    public SystemFunc? GetBuildFunc() => Client.FuncMgr.GetFunc("Equip.Build");
    public SystemFunc? GetInlayFunc() => Client.FuncMgr.GetFunc("Equip.Inlay");

    public override void InitData(DbAccess db)
    {
        MaxHeroLevel = 100;
        MinHeroLevel = 1;

        // Equipment rows and recipes look up their type, so the types come first.
        db.Read("EquipType", typeList, row => new(row), "EqIndex");
        db.Read("EquipGrade", gradeList, row => new(row), "Grade");
        db.Read("EquipDrop", dropList, row => new(row));
        db.Read("Equip", equipList, row => new(row));
        db.Read("EquipAttrFac", equipAttrFacs, row => new(row), "Level");
        db.Read("HeroLevel", attrRatioDic, row => row.GetValue<float>("EquipAttrRatio"), "Level");
        // Read row by row to track the highest level on the way. Add throws if two rows have the
        // same level.
        foreach (var row in db.Rows("EquipIntensify"))
        {
            var step = new EquipIntensifyData(row);
            EquipIntensifyDic.Add(step.Level, step);
            MaxIntensifyLevel = Math.Max(MaxIntensifyLevel, step.Level);
        }
        // MinBuildLevel starts at 100 and only falls: recipes of levels 20 and 35 leave 20, while
        // an empty table leaves 100.
        foreach (var row in db.Rows("EquipBuild"))
        {
            var recipe = new EquipBuildData(row);
            EquipBuilds.Add(recipe.ID, recipe);
            MinBuildLevel = Math.Min(MinBuildLevel, recipe.Level);
        }
        // Both gem tables are keyed by item ID, so GetGemData and GetGemCompoundData expect that.
        db.Read("Gem", GemDatas, row => new(row), "ItemID");
        db.Read("CompoundGem", GemCompounds, row => new(row), "ItemID");
        db.Read("EquipSuit", suitDic, row => new(row));
        db.Read("EquipSkill", skillDic, row => new(row));
    }

    public override void InitInfo(JObject json)
    {
        foreach (var data in equipList.Values)
            data.NotifyEnable = true;
        // The outer name picks the group of pieces and the inner name is the piece's index in it:
        // {"1001": {"3": {...}}} fills Pieces(1001)[3].
        foreach (var pieces in json["Equip"].OptObject())
            foreach (var piece in pieces.AsObject())
            {
                var index = Columns.Whole(piece.Name!);
                Pieces(Columns.Whole(pieces.Name!))[index] = new(piece.AsObject(), index);
            }
    }

    public override void ResetInfo()
    {
        equipInfoList.Clear();
        foreach (var data in equipList.Values)
            data.NotifyEnable = false;
    }

    /// <summary>
    /// Defuse fills its results in onSuccess and hands them on in onDone, so it relies on onSuccess
    /// running first.
    /// </summary>
    internal static void Request(string action, JArray arguments, Action<JArray>? onSuccess, Action<bool>? onDone) =>
        Client.DataPack.Request("Equip", action, arguments, onSuccess, onDone);

    /// <summary>Takes the stamina from a reply and returns the stored value that it had before.</summary>
    internal static long SetStamina(JToken value, JToken restoreStart)
    {
        // Read before SetValue overwrites it, because the change event needs the old amount too.
        var before = Client.Me.Stamina.NowValue;
        Client.Me.Stamina.SetValue(value.AsLong(), restoreStart.AsLong());
        return before;
    }

    /// <summary>
    /// Kept apart from SetStamina so that a caller can apply the rest of a reply before listeners
    /// run, as Defuse does.
    /// </summary>
    internal static void SendStaminaChange(long before) =>
        Client.EventMgr.SendEvent(EventEnum.Player_StaminaChange, before, Client.Me.Stamina.NowValue);

    /// <summary>Puts the pieces of a reply into the bag and returns them.</summary>
    internal List<EquipInfo> AddInfos(JToken arrays)
    {
        // Each inner array describes one piece. The caller gets the same objects that went to
        // AddInfo, ready to show as gains.
        var pieces = arrays.AsArray().ToList(array => new EquipInfo(array.AsArray()));
        pieces.ForEach(AddInfo);
        return pieces;
    }

    /// <summary>For developers: asks for new pieces of the player's level.</summary>
    public void GM_GenerateEquip() => Request("GM_GenerateEquip", [(int)Client.Me.Level],
        reply => GameUI.GetItemDialog.Show("获得装备", AddInfos(reply[0]), null, true), null);
}
