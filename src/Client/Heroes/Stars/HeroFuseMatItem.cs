/*
 * Draws one cell of the material chooser and toggles its pick on a click. The type of the entry
 * stored by OnSetItemData decides which icon shows and what the click does. The picks live in the
 * open ChooseHeroFuseDialog, so the cell asks it for the selection and holds none itself.
 */
namespace GameUI;

/// <summary>A material hero, a bundle of common stones, or the way to more heroes.</summary>
public class HeroFuseMatItem : BaseLoopListItem, IPointerClick
{
    public CommonHeroIconBase heroIcon;
    public CommonItemIcon itemIcon;
    public SceneObject goSelected;
    public SceneObject goAdd;

    object? entry;

    static ChooseHeroFuseDialog Dialog => ChooseHeroFuseDialog.instance!;

    bool IsSelected => entry is HeroInfo hero ? Dialog.Mats.Contains(hero) : entry is ItemAmount bundle && Dialog.Items.Contains(bundle);

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        entry = obj;
        RefreshData();
    }

    public override void RefreshData()
    {
        Object.Name = $"{itemIndex}";
        // The cast gives null for a bundle or a HeroFuseGet, so the icon is not left with the hero
        // of an earlier entry.
        heroIcon.SetData(entry as HeroInfo);
        itemIcon.Object.Active = entry is ItemAmount;
        if (entry is ItemAmount bundle)
            itemIcon.SetItemIconData(bundle.Data, bundle.Amount, "");
        goAdd.Active = entry is HeroFuseGet;
        goSelected.Active = IsSelected;
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        switch (entry)
        {
            case HeroFuseGet way:
                ItemInfoTipDialog.Show(way.Wanted);
                break;
            // The guarded case catches a chosen hero, so only an unchosen one reaches the case
            // that adds.
            case HeroInfo hero when IsSelected:
                Dialog.RemoveHero(hero);
                break;
            case HeroInfo hero:
                Dialog.AddMatHero(hero, null);
                break;
            case ItemAmount bundle when IsSelected:
                Dialog.RemoveItem(bundle);
                break;
            case ItemAmount bundle:
                Dialog.AddMatItem(bundle, null);
                break;
        }
        // Read back from the dialog, because a full selection refuses the pick and the mark must
        // then stay off.
        goSelected.Active = IsSelected;
    }
}
