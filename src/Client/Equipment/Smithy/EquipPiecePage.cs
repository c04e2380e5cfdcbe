namespace GameUI;

/// <summary>A page that works on one piece, chosen from a list of all the player's pieces or of one hero's.</summary>
public abstract class EquipPiecePage : EquipPage
{
    public LoopListContent loopList;
    public SceneObject goListEmpty;
    public DropDownList dropDownList;

    /// <summary>Null lists every piece.</summary>
    HeroInfo? nowChooseHero;

    /// <summary>The piece that the page works on, or null.</summary>
    public EquipInfo? info { get; protected set; }

    public abstract void SetData(EquipInfo? info);

    /// <summary>Chooses the piece to show from a new list.</summary>
    protected abstract void ShowFirst(List<EquipInfo> pieces);

    protected override void OnCreated() => dropDownList.onValueChange = HeroChoseChange;

    public override void SetListData()
    {
        var pieces = Client.Equip.GetEquipLVList(maxLevel).FindAll(piece => nowChooseHero == null || piece.Hero == nowChooseHero);
        goListEmpty.Active = pieces.Count == 0;
        loopList.setData(pieces);
        ShowFirst(pieces);
    }

    public void BtnSelectEquip() => SelectEquipDialog.Show(SetData, null);

    /// <summary>Fills the hero filter before it opens: null for all pieces, then the heroes who wear something.</summary>
    public void SetHeroChoseData()
    {
        if (!dropDownList.isOpen)
            dropDownList.SetItemData([null, .. Client.Me.GetMyHeros().Where(hero => hero.HasEquip)]);
    }

    /// <param name="value">A hero's id, or "-1" for all pieces.</param>
    public void HeroChoseChange(string value)
    {
        nowChooseHero = Client.Me.GetMyHero(Columns.Whole(value));
        dropDownList.labCaption.Value = nowChooseHero?.Data.Data.Name ?? "全部装备";
        SetListData();
    }
}
