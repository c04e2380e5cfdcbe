namespace GameClient;

/// <summary>A kind of equipment. The pieces that players own are <see cref="EquipInfo"/>.</summary>
public class EquipData(SqliteDataReader reader) : NotifySource
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly string Name = reader.GetValue<string>("Name");
    public readonly EquipType Type = Client.Equip.GetTypeByID(reader.GetValue<int>("Type"))!;
    public readonly SpriteData Icon = Client.Icon[reader.GetValue<int>("Icon")];
    public readonly int OutputWay = reader.GetValue<int>("OutputWay");
    public readonly string Description = reader.GetValue<string>("Description");

    /// <summary>No column fills this; a piece's own <see cref="EquipInfo.HeroLevel"/> is what limits its wearers.</summary>
    public int MinHeroLevel;

    /// <summary>The stages that list this kind among their drops.</summary>
    public readonly List<MapData> DroppedCampaigns = [];

    public EquipDropData? EquipDrop => Client.Equip.dropList.GetValueOrDefault(OutputWay);
    public int EqIndex => Type.EqIndex;

    // Only scripts light this dot, while equipment can be intensified.
    public bool NotifyEnable { get => NotifyEnabled; set => NotifyEnabled = value; }
    protected override bool IsLit => NotifyMark && Client.Equip.GetIntensifyFunc() is { Unlocked: true };
    public void OnGoldChange(long oldValue, long newValue) => CheckNotify();

    public static EquipState GetEquipState(HeroInfo heroInfo, int index)
    {
        if (heroInfo.HasEquipIndex(index))
            return EquipState.Equiped;
        var pieces = Client.Equip.GetEquipByType(Client.Equip.GetTypeByIndex(index)!.ID);
        if (pieces.Count == 0)
            return EquipState.NotHave;
        return pieces.Exists(piece => piece.Data.MinHeroLevel <= heroInfo.Level) ? EquipState.CanEquip : EquipState.RequireLevel;
    }
}
