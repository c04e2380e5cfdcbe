namespace GameUI;

/// <summary>A page that works on one piece, chosen from a list of all the player's pieces or of one hero's.</summary>
public abstract class EquipPiecePage : EquipPage
{
    static readonly Purpose<EquipInfo?> chosenPiece = new(null);
    static readonly Purpose<HeroInfo?> chosenHero = new(null);

    public LoopListContent loopList;
    public SceneObject goListEmpty;
    public DropDownList dropDownList;

    /// <summary>Null lists every piece.</summary>
    static HeroInfo? nowChooseHero { get => chosenHero.Value; set => chosenHero.Value = value; }

    /// <summary>The piece that the page works on, or null.</summary>
    public EquipInfo? info { get => chosenPiece.Value; protected set => chosenPiece.Value = value; }

    public abstract void SetData(EquipInfo? info);

    /// <summary>Lets the next page begin with the first of all pieces.</summary>
    internal static void Forget()
    {
        chosenPiece.Value = null;
        chosenHero.Value = null;
    }

    /// <summary>Whether the page can go on with the piece that another page has left.</summary>
    protected virtual bool Accepts(EquipInfo piece) => true;

    /// <summary>Chooses the piece to show from a new list.</summary>
    protected abstract void ShowFirst(List<EquipInfo> pieces);

    protected override void OnCreated() => dropDownList.onValueChange = HeroChoseChange;

    public override void SetListData()
    {
        dropDownList.labCaption.Value = nowChooseHero?.Data.Data.Name ?? "全部装备";
        var pieces = Client.Equip.GetEquipLVList(maxLevel).FindAll(piece => nowChooseHero == null || piece.Hero == nowChooseHero);
        goListEmpty.Active = pieces.Count == 0;
        loopList.setData(pieces);
        if (info != null && Accepts(info) && pieces.Contains(info))
            SetData(info);
        else
            ShowFirst(pieces);
    }

    public void BtnSelectEquip() => SelectEquipDialog.Show(static piece => EquipBoard.instance!.Object.GetBelow<EquipPiecePage>()!.Choose(piece), null);

    /// <summary>Goes on with a piece from elsewhere. One that the shown hero does not wear ends the choice of that hero.</summary>
    internal void Choose(EquipInfo piece)
    {
        if (nowChooseHero != null && piece.Hero != nowChooseHero)
        {
            nowChooseHero = null;
            SetListData();
        }
        SetData(piece);
    }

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
        SetListData();
    }
}
