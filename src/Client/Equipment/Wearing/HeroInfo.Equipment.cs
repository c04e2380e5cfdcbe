namespace GameClient;

public partial class HeroInfo
{
    public const int EquipSlotCount = 6;

    /// <summary>By slot index; an empty slot is null.</summary>
    public readonly EquipInfo?[] Equips = new EquipInfo?[EquipSlotCount];

    /// <summary>True while a one-key request is under way: its reply computes the attributes once, not for each piece.</summary>
    public bool isOneKeyOP;

    /// <summary>The pieces in the filled slots, in slot order.</summary>
    public IEnumerable<EquipInfo> WornEquips => Equips.OfType<EquipInfo>();

    public bool HasEquip => Array.Exists(Equips, piece => piece != null);
    public bool IsFullEquip => Array.TrueForAll(Equips, piece => piece != null);
    public bool HasEquipIndex(int equipIndex) => equipIndex is >= 0 and < EquipSlotCount && Equips[equipIndex] != null;

    /// <summary>Fills a slot. The caller sets the piece's wearer and takes it out of <see cref="ModEquip"/>.</summary>
    public void SetEquip(EquipInfo equipInfo)
    {
        Client.Equip.UseRoom(-1);
        Equips[equipInfo.Data.EqIndex] = equipInfo;
        equipInfo.Index = 0;
        BattlePointChangedTip();
    }

    /// <summary>Empties a slot. The caller clears the piece's wearer and files it in <see cref="ModEquip"/>.</summary>
    public void UnsetEquip(int index)
    {
        Client.Equip.UseRoom(1);
        Equips[index] = null;
        BattlePointChangedTip();
    }

    /// <summary>Keeps the attributes of a hero in the campaign team up to date.</summary>
    public void BattlePointChangedTip()
    {
        if (!isOneKeyOP && Client.Campaign.Team?.Heros.Contains(this) == true)
            CalcProperty();
    }

    internal void WearFromBag(EquipInfo piece)
    {
        var worn = Equips[piece.Data.EqIndex];
        if (worn != null)
        {
            worn.Hero = null;
            Client.Equip.Set(worn);
        }
        piece.Hero = this;
        Client.Equip.UnSet(piece);
        SetEquip(piece);

        // The old piece takes its room last, because a full bag has none until the new piece has left.
        if (worn != null)
            Client.Equip.UseRoom(1);
    }

    internal void ReturnToBag(int slot)
    {
        if (Equips[slot] is not { } worn)
            return;
        worn.Hero = null;
        UnsetEquip(slot);
        Client.Equip.Set(worn);
    }

    /// <summary>Orders pieces from the best: by score, then by level.</summary>
    public int CampareEquipList(EquipInfo lhs, EquipInfo rhs) => (rhs.GearScore, rhs.HeroLevel).CompareTo((lhs.GearScore, lhs.HeroLevel));

    /// <summary>The best piece in the bag for a slot; null when none is better than what the hero wears.</summary>
    public EquipInfo? GetRecommondEquip(int eqIndex)
    {
        EquipInfo? best = null;
        foreach (var piece in Client.Equip.OfType(Client.Equip.typeList[eqIndex].ID))
            if (IsBetter(piece) && (best == null || CampareEquipList(best, piece) > 0))
                best = piece;
        return best;
    }

    /// <summary>Whether a piece from the bag is better than what the hero wears in its slot, and not just another one of the same.</summary>
    internal bool IsBetter(EquipInfo piece)
    {
        var worn = Equips[piece.Data.EqIndex];
        return piece.HeroLevel <= Level && !piece.IsBind
            && (worn == null || (piece.Data != worn.Data || piece.Grade != worn.Grade) && CampareEquipList(worn, piece) > 0);
    }

    /// <summary>The pieces in the bag that the hero can wear in a slot, the highest score first.</summary>
    public List<EquipInfo> GetOwnEquips(int eqIndex) =>
        Client.Equip.GetUnSortEquipByID(Client.Equip.typeList[eqIndex].ID).FindAll(piece => piece.HeroLevel <= Level);

    public EquipState GetEquipState(int eqIndex) =>
        GetRecommondEquip(eqIndex) == null ? EquipState.NotHave
        : HasEquipIndex(eqIndex) ? EquipState.CanReplaced
        : EquipState.CanEquip;

    /// <summary>The skills of the worn pieces by skill id. When two pieces grant the same skill, the lower slot wins.</summary>
    public Dictionary<int, SkillInfo> GetEquipSkillList()
    {
        Dictionary<int, SkillInfo> skills = [];
        foreach (var skill in WornEquips.SelectMany(piece => piece.Skills))
            skills.TryAdd(skill.Data.ID, skill);
        return skills;
    }

    /// <summary>The suits of which the hero wears enough pieces.</summary>
    public List<EquipSuitData> GetActiveSuit() =>
    [
        .. WornEquips.SelectMany(piece => piece.KnownSuits).CountBy(suit => suit)
            .Where(worn => worn.Value >= worn.Key.NeedCount).Select(worn => worn.Key),
    ];

    /// <summary>Puts on several pieces from the bag with one request.</summary>
    public void OnekeyEquip(List<EquipInfo> recEquipList, Action<bool>? onDone)
    {
        var pieces = JArray.From(recEquipList, piece => new JArray { piece.Data.ID, piece.Index });
        RequestOneKey("OnekeyEquip", [Data.ID, pieces], _ =>
        {
            recEquipList.ForEach(WearFromBag);
            CalcProperty();
            Client.EventMgr.SendEvent(EventEnum.Hero_OnekeyWearEquipment, Data.ID, recEquipList);
            Client.EventMgr.SendEvent(EventEnum.Task_WearEquip);
        }, onDone);
    }

    /// <summary>Takes off several pieces with one request.</summary>
    /// <param name="unInlayList">Those of the pieces whose gems go to the bag too.</param>
    public void OnekeyUnEquip(List<EquipInfo> unEquipList, List<EquipInfo>? unInlayList, Action<bool>? onDone)
    {
        List<EquipInfo> stripped = [.. unInlayList ?? []];
        RequestOneKey("OnekeyUnEquip", [Data.ID, Slots(unEquipList), Slots(stripped)], reply =>
        {
            var indexes = reply[0];
            var sockets = reply[1];
            for (var i = 0; i < unEquipList.Count; i++)
            {
                var piece = unEquipList[i];
                UnsetEquip(piece.Data.EqIndex);
                piece.Hero = null;
                piece.Index = indexes[i].AsInt();
                Client.Equip.Set(piece);
                Client.EventMgr.SendEvent(EventEnum.Hero_OnekeyUnWearEquipment, Data.ID, unEquipList);
            }
            for (var i = 0; i < stripped.Count; i++)
                stripped[i].UpdateGems(sockets[i].GetArray());
            Client.Bag.ApplyItemAmount(reply[2].GetArray(), null);
            CalcProperty();
        }, onDone);

        static JArray Slots(List<EquipInfo> pieces) => JArray.From(pieces, piece => piece.Data.EqIndex);
    }

    void RequestOneKey(string action, JArray arguments, Action<JArray> onSuccess, Action<bool>? onDone)
    {
        isOneKeyOP = true;
        Client.DataPack.Request("Hero", action, arguments, onSuccess, success =>
        {
            isOneKeyOP = false;
            onDone?.Invoke(success);
        });
    }

    /// <param name="slots">Each entry is a piece in object or array form; anything else leaves its slot empty.</param>
    void ReadEquips(JArray slots)
    {
        for (var i = 0; i < Math.Min(slots.Count, EquipSlotCount); i++)
            Equips[i] = slots[i] switch
            {
                JObject { Count: > 0 } piece => new(piece, this),
                JArray { Count: > 0 } piece => new(piece) { Hero = this },
                _ => null,
            };
    }

    JArray EquipsToArray() => JArray.From(Equips, piece => piece?.ToArray());

    void AddEquipAttrs()
    {
        foreach (var piece in WornEquips)
        {
            PlusAttr += piece.TotalAttr;
            PlusBuff += piece.TotalBuff;
        }
    }

    void ApplySuits()
    {
        foreach (var suit in GetActiveSuit())
            if (suit.Skill != null)
                GetSkill(suit.Skill.ID)?.ApplySuitArr(suit);
    }
}
