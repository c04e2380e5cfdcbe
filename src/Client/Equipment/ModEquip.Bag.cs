namespace GameClient;

public partial class ModEquip
{
    /// <summary>Stands for every type in the queries by type.</summary>
    public const int AllTypes = -1;

    /// <summary>The pieces in the bag, by equipment id and then by index.</summary>
    readonly OrderedDictionary<int, SortedList<int, EquipInfo>> equipInfoList = [];

    IEnumerable<EquipInfo> AllPieces => equipInfoList.Values.SelectMany(pieces => pieces.Values);

    /// <summary>A new list of the pieces in the bag, the highest score first.</summary>
    public List<EquipInfo> allEquipList => GetUnSortEquipByID(AllTypes);

    public List<EquipInfo> GetInfo() => [.. AllPieces];
    public List<EquipInfo> GetInfo(int id) => [.. equipInfoList.GetValueOrDefault(id)?.Values ?? []];
    public EquipInfo? GetInfo(int id, int index) => equipInfoList.GetValueOrDefault(id)?.GetValueOrDefault(index);
    public int GetEquipCountById(int equipId) => equipInfoList.GetValueOrDefault(equipId)?.Count ?? 0;

    /// <summary>False for a worn piece, and for a copy of one in the bag.</summary>
    public bool IsMyEquip(EquipInfo info) => GetInfo(info.Data.ID, info.Index) == info;

    /// <summary>The pieces of a type by level, grade, intensify level and id, each from high to low.</summary>
    public List<EquipInfo> GetEquipByType(int type) =>
        [.. OfType(type).OrderByDescending(piece => (piece.HeroLevel, piece.Grade, piece.IntensifyLevel, piece.Data.ID))];

    /// <summary>The pieces of a type, the highest score first.</summary>
    public List<EquipInfo> GetUnSortEquipByID(int type) => [.. OfType(type).OrderByDescending(piece => piece.GearScore)];

    internal IEnumerable<EquipInfo> OfType(int type) => AllPieces.Where(piece => type == AllTypes || piece.Data.Type.ID == type);

    /// <summary>Red dots ask this once a second for each hero who fights, so it makes no lists.</summary>
    internal bool HoldsBetter(HeroInfo hero)
    {
        foreach (var (_, pieces) in equipInfoList)
            for (var i = 0; i < pieces.Count; i++)
                if (hero.IsBetter(pieces.GetValueAtIndex(i)))
                    return true;
        return false;
    }

    /// <summary>The player's pieces up to a level: first those that heroes wear, then those in the bag.</summary>
    public List<EquipInfo> GetEquipLVList(int level) =>
        [.. Client.Me.GetMyHeros().SelectMany(hero => hero.WornEquips).Concat(allEquipList).Where(piece => piece.HeroLevel <= level)];

    /// <summary>Puts a new piece into the bag, where it takes a room.</summary>
    public void AddInfo(EquipInfo info)
    {
        UseRoom(1);
        Set(info);
    }

    /// <summary>Files a piece without taking a room. A piece with index 0 gets the smallest free index, as it does on the server.</summary>
    public void Set(EquipInfo info)
    {
        var pieces = Pieces(info.Data.ID);
        if (info.Index == 0)
            info.Index = Enumerable.Range(1, pieces.Count + 1).First(index => !pieces.ContainsKey(index));
        if (pieces.ContainsKey(info.Index))
            Log.Error($"Add equip, id={info.Data.ID}, index={info.Index} exists!");
        pieces[info.Index] = info;
    }

    public void UnSet(EquipInfo info) => UnSet(info.Data.ID, info.Index);
    public void UnSet(int id, int index) => equipInfoList.GetValueOrDefault(id)?.Remove(index);

    /// <summary>Removes a piece for good and frees its room.</summary>
    public void RemoveInfo(EquipInfo info)
    {
        RemoveInfo(info.Data.ID, info.Index);
        Client.Bag.EquipReadList.Remove(info.ReadID);
    }

    public void RemoveInfo(int id, int index)
    {
        if (equipInfoList.GetValueOrDefault(id)?.Remove(index) == true)
            UseRoom(-1);
    }

    /// <param name="room">A negative number frees rooms.</param>
    public void UseRoom(int room) => Client.Bag.GetBagInfoByType(ItemClass.Equipment)?.UseRoom(room);

    SortedList<int, EquipInfo> Pieces(int id)
    {
        if (!equipInfoList.TryGetValue(id, out var pieces))
            equipInfoList[id] = pieces = [];
        return pieces;
    }
}
