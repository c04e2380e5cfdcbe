using System.Collections;

namespace GameUI;

/// <summary>A page that works on one piece, chosen from a list of all the player's pieces or of one hero's.</summary>
public abstract class EquipPiecePage : EquipPage
{
    static readonly Purpose<EquipInfo?> chosenPiece = new(null);
    static readonly Purpose<HeroInfo?> chosenHero = new(null);

    public LoopListContent loopList;
    public SceneObject goListEmpty;
    public DropDownList dropDownList;

    List<EquipInfo> listed = [];

    /// <summary>Null lists every piece, and so does a hero who is gone.</summary>
    static HeroInfo? nowChooseHero { get => chosenHero.Value?.Data.MyInfo; set => chosenHero.Value = value; }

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

    public override void SetListData() => Fill(loopList.setData);

    void Fill(Action<IList, Action?> show)
    {
        if (nowChooseHero is { Data: var hero })
            dropDownList.Show($"{hero.ID}", hero.Data.Name);
        else
            dropDownList.Show("-1", "全部装备");
        listed = FindPieces();
        goListEmpty.Active = listed.Count == 0;
        show(listed, null);
        if (info != null && Accepts(info) && listed.Contains(info))
            SetData(info);
        else
            ShowFirst(listed);
    }

    List<EquipInfo> FindPieces() => Client.Equip.GetEquipLVList(maxLevel).FindAll(piece => nowChooseHero is not { } hero || piece.Hero == hero);

    /// <summary>A fight may have brought new pieces, and the tip of a piece can lie over the page and change what the shown hero wears.</summary>
    public override void ShowChanges()
    {
        if (!listed.SequenceEqual(FindPieces()))
        {
            Admit(info);
            Fill(loopList.Refill);
        }
        base.ShowChanges();
    }

    public void BtnSelectEquip() => SelectEquipDialog.Show(static piece => EquipBoard.instance!.Object.GetBelow<EquipPiecePage>()!.Choose(piece), null);

    /// <summary>Goes on with a piece from elsewhere.</summary>
    internal void Choose(EquipInfo piece)
    {
        if (Admit(piece))
            SetListData();
        SetData(piece);
    }

    /// <summary>
    /// Ends the choice of a hero who does not wear the piece, and of a level below it: a piece that the list leaves out would give way to
    /// another one when the player comes back to the page.
    /// </summary>
    /// <returns>Whether the list must be filled anew.</returns>
    bool Admit(EquipInfo? piece)
    {
        var isOthers = piece != null && nowChooseHero is { } hero && piece.Hero != hero;
        var isHigher = piece?.HeroLevel > maxLevel;
        if (isOthers)
            nowChooseHero = null;
        if (isHigher)
        {
            maxLevel = Client.Equip.MaxHeroLevel;
            inputLevel.Value = $"{maxLevel}";
        }
        return isOthers || isHigher;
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
