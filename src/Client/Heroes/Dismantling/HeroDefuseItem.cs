/*
 * Shows one hero in the page's list and turns a click into a change of the page's selection. The
 * selection itself lives in the page: a click calls AddHero or RemoveHero, and RefreshData then
 * reads the tick back through ContainsHero. The page instance must exist, since each refresh asks
 * it.
 */
namespace GameUI;

/// <summary>A hero on the <see cref="HeroDefusePage"/>. Its tick shows whether the page will dismantle it.</summary>
public class HeroDefuseItem : BaseLoopListItem, IPointerClick
{
    public CommonHeroIconBase heroIcon;
    public Text labName;

    /// <summary>The tick, and the box that shows when the hero can be ticked.</summary>
    public SceneObject goSelected, goMultiSelect;

    public HeroInfo info { get; private set; } = null!;
    public bool MultiSelect { get; set; }

    static HeroDefusePage Page => HeroDefusePage.instance!;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        SetHeroItemInfo((HeroInfo)obj!);
    }

    public void SetHeroItemInfo(HeroInfo hero)
    {
        // Set first, because RefreshData works on info.
        info = hero;
        Object.Name = $"{hero.Data.ID}";
        heroIcon.SetData(hero);
        labName.Value = hero.Data.NameColored;
        RefreshData();
    }

    public override void RefreshData()
    {
        heroIcon.MarkBusy(info.IsWorking || info.IsInHook);
        SetCanMutiSelcet(true);
        SetSelected(Page.ContainsHero(info));
    }

    public void SetSelected(bool isSelected) => goSelected.Active = MultiSelect = isSelected;
    public void SetCanMutiSelcet(bool canMutiSelcet) => goMultiSelect.Active = canMutiSelcet && ModHero.GetDefuseRefusal(info) == null;

    public virtual void OnPointerClick(PointerEvent e)
    {
        // Unticking skips the refusal check, so a hero who became busy after being ticked can
        // still be taken out.
        if (MultiSelect)
            Page.RemoveHero(info);
        else if (ModHero.GetDefuseRefusal(info) is { } refusal)
            TextTip.Show(refusal);
        else
            Page.AddHero(info);
        RefreshData();
    }
}
