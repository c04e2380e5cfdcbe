namespace GameUI;

/// <summary>Lists the heroes who can wear a piece and puts it on the chosen one.</summary>
public sealed class EquipToHeroDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_EquipToHero, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Equip/EquipToHeroDialog"]);

    /// <summary>Says that no hero has the level for the piece.</summary>
    public SceneObject Tip;
    public EquipInfoRecommdItem equipinfoItem;
    public LoopListContent heroContent;

    EquipInfo equip;

    public static void Show(EquipInfo equip) => UI.Dialog.ShowUI<EquipToHeroDialog>(ThisInfo, dialog => dialog.InitData(equip));

    public void InitData(EquipInfo equip)
    {
        this.equip = equip;
        equipinfoItem.SetData(equip);
        var heroes = Client.Me.GetMyHeros().FindAll(hero => hero.Level >= equip.HeroLevel);
        Tip.Active = heroes.Count == 0;
        heroContent.Refill(heroes);
    }

    /// <summary>The piece may have changed its wearer in a dialog above, or have been smelted on a way that began at its picture.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        if (equip.IsBind || equip.IsMyEquip)
            InitData(equip);
        else
            CallLater(static () => UI.Dialog.CloseDialog(ThisInfo.Type), 0); // The layer has to finish showing the dialog first.
    }

    /// <summary>The row of the piece's wearer takes it off; every other row puts it on.</summary>
    internal void Bind(EquipToHeroItem row)
    {
        var isWearer = row.Info == equip.Hero;
        row.txtButton.Value = isWearer ? "卸载" : "装备";
        row.OnClick = isWearer ? _ => UnEquip() : EquipToHero;
    }

    public void EquipToHero(HeroInfo hero)
    {
        var worn = hero.Equips[equip.Data.EqIndex];

        // A piece that another hero wears leaves no room in the bag for the old one.
        if (worn != null && equip.IsBind && !TakeOff.CheckRoom())
            return;

        // With a full bag the old piece can only change places with the new one, which Set does by itself.
        if (worn == null || Client.Bag.GetBagInfoByType(ItemClass.Equipment) is { RemainRoom: <= 0 })
        {
            PutOn(hero);
            return;
        }

        // The second request waits for the first, which would take the new piece off if it were repeated after a loss.
        worn.Unset(false, success =>
        {
            if (success)
                PutOn(hero);
        });
    }

    void PutOn(HeroInfo hero)
    {
        if (equip.IsBind)
            equip.Rob(hero, Close);
        else
            equip.Set(hero, Close);
    }

    void UnEquip()
    {
        if (TakeOff.CheckRoom())
            equip.Unset(false, Close);
    }

    static void Close(bool success)
    {
        UI.Dialog.CloseDialog(UIType.Dialog_EquipToHero);
    }
}
