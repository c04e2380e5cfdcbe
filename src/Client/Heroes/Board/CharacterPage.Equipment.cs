/*
 * Shows the hero's worn pieces in the slots and carries out wearing and taking off, for one piece
 * or for all slots together. Each request goes to the piece or the hero with a callback; only a
 * successful answer redraws the slots, through OnWorn or OnTakenOff, and floats the attribute
 * lines. A removal sums up its loss before the request is sent.
 */
namespace GameUI;

public partial class CharacterPage
{
    /// <summary>In the order of the slots.</summary>
    public List<EquipmentIcon> equIcons = [];

    public void SetEquip()
    {
        if (heroInfo == null)
            return;
        var isOwned = heroInfo.IsUnlocked;
        foreach (var part in noHeroHide)
            part.Active = isOwned;
        foreach (var slot in equIcons)
        {
            slot.SetInfo(heroInfo.Equips[slot.eqIndex]);
            // The null handler of an unowned hero also replaces one left from an owned hero shown
            // before.
            slot.OnClick = isOwned ? OnClickEquip : null;
            if (isOwned)
                slot.UpdateEquipState(heroInfo.GetEquipState(slot.eqIndex));
        }
        // BetterEquips runs anew at each use, and Any stops at the first slot that has a piece to
        // recommend.
        PlaxoGrey.SetGrey(btnAllEquip, !BetterEquips.Any());
        PlaxoGrey.SetGrey(btnAllUnEquip, !heroInfo.HasEquip);
    }

    /// <summary>The best free piece for each slot, where it beats the worn one.</summary>
    IEnumerable<EquipInfo> BetterEquips => Enumerable.Range(0, HeroInfo.EquipSlotCount).Select(heroInfo!.GetRecommondEquip).OfType<EquipInfo>();

    public void UpdateEquipDetail() => SetEquip();
    public bool CheckHatEquipState() => heroInfo?.GetEquipState(equIcons[0].eqIndex) == EquipState.CanEquip;
    /// <summary>
    /// Takes the slot number as the position in equIcons, so the list must stay in slot order;
    /// SetEquip goes by eqIndex instead.
    /// </summary>
    public void ShowEquipmentEffect(int slot, EquipInfo equipInfo) => equIcons[slot].ShowEquiptEffect(equipInfo);
    public void OnClickEquip(EquipInfo? equipInfo, int slot) => EquipInfoListDialog.Show(heroInfo!, null, slot);

    public void Equip(EquipInfo equipInfo)
    {
        var hero = CharacterBoard.ShowHeroInfo;
        // A free piece is put on, one of this hero only brings a tip, and one of another hero is
        // taken from them.
        if (equipInfo.Hero == null)
            equipInfo.Set(hero, Done);
        else if (equipInfo.Hero == hero)
            TextTip.Show("英雄当前已穿戴该装备");
        else
            equipInfo.Rob(hero, Done);

        void Done(bool success) => OnWorn(success, [equipInfo], clearTips: false);
    }

    public void UnEquip(EquipInfo equipInfo, bool unInlay)
    {
        if (equipInfo.Hero == null)
            return;
        var lost = AttributesOf([equipInfo]);
        equipInfo.Unset(unInlay, success => OnTakenOff(success, lost, clearTips: false));
    }

    public void BtnAllEquip()
    {
        if (!CheckOwned("英雄未解锁"))
            return;
        // Copied before the request: once the pieces are worn, the query would run again and give
        // OnWorn a different result.
        List<EquipInfo> pieces = [.. BetterEquips];
        if (pieces.Count > 0)
            heroInfo!.OnekeyEquip(pieces, success => OnWorn(success, pieces, clearTips: true));
    }

    public void BtnAllUnEquip()
    {
        if (!CheckOwned("英雄未解锁") || !heroInfo!.HasEquip)
            return;
        // The answer to the dialog comes later, when heroInfo may already be another hero.
        var hero = heroInfo;
        if (RoomCheck.FitsPieces(hero.WornEquips.Count()))
            EquipUnInlayListDialog.Show([.. hero.WornEquips.Where(piece => piece.GemStoneNum > 0)], stripped => TakeAllOff(hero, stripped ?? []));
    }

    void TakeAllOff(HeroInfo hero, List<EquipInfo> stripped)
    {
        // Read again, as the worn pieces may differ from those counted before the dialog opened.
        List<EquipInfo> pieces = [.. hero.WornEquips];
        if (!RoomCheck.FitsPieces(pieces.Count)) // The bag may have filled while the question was open.
            return;
        var lost = AttributesOf(pieces);
        TakeOff.WhenGemsFit(stripped, () => hero.OnekeyUnEquip(pieces, stripped, success =>
        {
            OnTakenOff(success, lost, clearTips: true);
            if (success)
                UI.Dialog.CloseDialog(UIType.Dialog_EquipUnInlayList);
        }));
    }

    void OnWorn(bool success, List<EquipInfo> pieces, bool clearTips)
    {
        // The answer may come when the page no longer exists.
        if (!success || !this)
            return;
        SetEquip();
        foreach (var piece in pieces)
            ShowEquipmentEffect(piece.Data.EqIndex, piece);
        ShowValueUpTip(AttributesOf(pieces), clearTips);
    }

    void OnTakenOff(bool success, string lost, bool clearTips)
    {
        if (!success || !this)
            return;
        SetEquip();
        ShowValueDownTip(lost, clearTips);
    }

    /// <summary>One line for each attribute, summed over the pieces.</summary>
    static string AttributesOf(List<EquipInfo> pieces)
    {
        // The sums start from the default value, so an empty list is allowed.
        var attr = pieces.Aggregate(default(PrimaryAttr), (sum, piece) => sum + piece.TotalAttr);
        var buff = pieces.Aggregate(default(ExtraBuff), (sum, piece) => sum + piece.TotalBuff);
        return attr.ToString() + buff.ToString();
    }
}
