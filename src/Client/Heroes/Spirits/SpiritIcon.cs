/*
 * Draws one spirit slot and answers a click on it according to the slot's equip state. SetInfo has
 * to run first, since it stores the slot that the click and the equip callback read. A confirmed
 * click asks the hero to equip the stone, and OnEquiped then refreshes the page around the icon.
 */
namespace GameUI;

/// <summary>One spirit stone slot on the <see cref="PrimordialPage"/>.</summary>
public sealed class SpiritIcon : Component, IPointerClick
{
    public CommonItemIcon icon;
    public SceneObject goAdd;
    public SceneObject goAmountTip;
    public Image imgIcon;
    public Text spiritAmount;

    /// <summary>The hero's level that the slot waits for.</summary>
    public Text txtLevel;

    SpiritInfo? info;

    public void SetInfo(SpiritInfo info)
    {
        this.info = info;
        icon.SetItemIconData(info.Slot.Data, null, "");
        goAmountTip.Active = !info.Equiped;
        goAdd.Active = info.CanEquip;
        PlaxoGrey.SetGreyMaterailAll(imgIcon, !info.Equiped);
        spiritAmount.Value = $"{info.Slot.Data.NowAmount}/{info.Slot.Amount}";
        // An unfilled slot that needs level 20 shows 20级 to a hero of level 15, and nothing from
        // level 20 on.
        txtLevel.Value = !info.Equiped && info.Hero.Level < info.Slot.HeroLevel ? $"{info.Slot.HeroLevel}级" : "";
    }

    internal static string RequiredLevel(SpiritInfo info) => $"需要英雄等级达到 {Colored.Red(info.Slot.HeroLevel)} 级！";

    public void OnPointerClick(PointerEvent e)
    {
        // Before SetInfo the state is null, which matches no case, so the click does nothing.
        switch (info?.GetEquipState())
        {
            case SpiritEquipState.RequireLevel:
                TextTip.Show(RequiredLevel(info));
                break;
            case SpiritEquipState.Equiped:
                TextTip.Show("已镶嵌该元神石");
                break;
            case SpiritEquipState.CanEquip:
                NoticeTip.Ask($"是否镶嵌【{info.Slot.Data.Name}】？", () => info.Hero.EquipSpirit([info], _ => OnEquiped()));
                break;
            case SpiritEquipState.NotHave:
                ItemInfoTipDialog.Show(info.Slot.Data);
                break;
        }
    }

    public void OnEquiped()
    {
        // The callback can come after the icon was destroyed or hidden, when there is nothing left
        // to refresh.
        if (info == null || !this || !Object.ActiveInTree)
            return;
        // The callback's argument is dropped, so the slot itself tells whether the stone went in.
        if (info.Equiped)
            AudioController.Instance.PlayUISfx(AudioName.Audio_Equipment);

        // Other slots may ask for the same stone, and the last one enables the rating-up.
        var page = PrimordialPage.instance!;
        page.ShowProgress();
        page.ChangeRawBack();
        if (info.Hero.EquitAllSpiritStones)
            page.CheckUpgrade(true);
    }
}
