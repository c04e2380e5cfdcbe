/*
 * Lets the player tick heroes and stone bundles until the count for the next star is reached.
 * SetData keeps the caller's lists by reference, and the HeroFuseMatItem cells add to and remove
 * from them through this dialog. FindMaterials rebuilds the entries and drops picks that are no
 * longer on offer, both on opening and on return. BtnOk only closes, since the choices already
 * stand in the caller's lists.
 */
namespace GameUI;

/// <summary>Picks the materials of a star-up. It changes the two lists of the <see cref="HeroFuseDialog"/> in place.</summary>
public class ChooseHeroFuseDialog : DialogUI<ChooseHeroFuseDialog>
{
    public static BaseUIInfo ThisInfo = new(
        UIType.Dialog_ChooseHeroFuse, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Character/Character/ChooseHeroFuseDialog"])
    {
        IsNotCloseClear = true,
    };

    public Text txtAmount;
    public LoopListContent listContent;

    /// <summary>Shown when there is no material at all.</summary>
    public SceneObject goEmpty;

    HeroInfo chooseHero;

    public List<HeroInfo> Mats { get; private set; } = [];
    public List<ItemAmount> Items { get; private set; } = [];

    int ChosenCount => Mats.Count + Items.Count;
    /// <summary>
    /// Read from the hero's present rank each time, as that rank's data holds the cost of the next
    /// star.
    /// </summary>
    int NeededCount => chooseHero.Rank.Data.NeedHeroCount;

    public static void Show(List<HeroInfo> mats, List<ItemAmount> items, HeroInfo info) =>
        UI.Dialog.ShowUI<ChooseHeroFuseDialog>(ThisInfo, dialog => dialog.SetData(mats, items, info));

    public void SetData(List<HeroInfo> mats, List<ItemAmount> items, HeroInfo info)
    {
        Mats = mats;
        Items = items;
        chooseHero = info;
        listContent.setData(FindMaterials());
    }

    /// <summary>The last entry leads to where heroes and stones can be won.</summary>
    public override void ResumeUI()
    {
        base.ResumeUI();
        // No hero is set until SetData has run, and the lookup needs one.
        if (chooseHero != null)
            listContent.Refill(FindMaterials());
    }

    List<object> FindMaterials()
    {
        var heroes = Client.Hero.GetCanFuseList(chooseHero);
        var bundles = Client.Hero.GetFuseSoulStoneList(chooseHero);
        // Stale picks have to go before ShowAmount, or the count would include materials that are
        // no longer on offer.
        Mats.RemoveAll(hero => !heroes.Contains(hero));
        Items.RemoveAll(bundle => !bundles.Contains(bundle));
        ShowAmount();
        List<object> entries = [.. heroes, .. bundles, new HeroFuseGet(chooseHero)];
        // The HeroFuseGet entry is added in every case, so a count of 1 means that there is no
        // material.
        goEmpty.Active = entries.Count == 1;
        return entries;
    }

    void ShowAmount() => txtAmount.Value = $"已选择: {Colored.DarkGreen($"{ChosenCount}/{NeededCount}")}";

    /// <param name="onDone">Gets whether the hero was added.</param>
    public void AddMatHero(HeroInfo info, Action<bool>? onDone) => Add(Mats, info, onDone);
    public void AddMatItem(ItemAmount item, Action<bool>? onDone) => Add(Items, item, onDone);
    public void RemoveHero(HeroInfo info) => Remove(Mats, info);
    public void RemoveItem(ItemAmount item) => Remove(Items, item);

    /// <summary>
    /// The limit covers both lists together: with 3 needed, 2 heroes and 1 bundle make a further
    /// pick fail with the tip. A material that is already chosen is refused without a tip, and
    /// onDone gets false in both cases.
    /// </summary>
    void Add<T>(List<T> chosen, T material, Action<bool>? onDone)
    {
        var isNew = !chosen.Contains(material);
        var fits = ChosenCount < NeededCount;
        if (isNew && fits)
            chosen.Add(material);
        else if (isNew)
            TextTip.Show("材料个数已满");
        ShowAmount();
        onDone?.Invoke(isNew && fits);
    }

    void Remove<T>(List<T> chosen, T material)
    {
        chosen.Remove(material);
        ShowAmount();
    }

    public void BtnOk() => UI.Dialog.CloseUI();
}
