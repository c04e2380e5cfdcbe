namespace GameUI;

/// <summary>Lists all heroes for a level-up; it opens when the player uses an experience potion from the bag.</summary>
public class HeroLvUpDialog : ExpPotionDialog
{
    public const string ITEM_NAME = "UI/Dialog/Package/HeroLvUpDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_HeroLvUp, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);
    public static HeroLvUpDialog? instance;

    public LoopListContent loopListHero;

    BagItemInfo? stack;

    /// <summary>The stack that the dialog was opened with.</summary>
    public static BagItemInfo? ShowItemInfo => instance ? instance.stack : null;

    public static void Show(BagItemInfo? stack)
    {
        stack ??= Client.Item.FindItemByType(ItemType.ExpPotion)?.MyInfo;
        UI.Dialog.ShowUI<HeroLvUpDialog>(ThisInfo, () => selected.Value = stack?.Data, dialog => dialog.stack = stack);
    }

    protected override void OnCreated() => instance = this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }

    public override void SetData()
    {
        SetHeroListData();
        SetItemListData();
    }

    public void SetHeroListData() => loopListHero.setData(Client.Me.GetMyHeros().ConvertAll(hero => new HeroLvUpData(hero)));
    public void RefreshHeroData() => loopListHero.RefreshItemData();
}
