/*
 * Redraws the amount whenever the change event arrives, and sends a tap on to an item chooser.
 */
namespace GameUI;

/// <summary>Shows the player's smelting value. A tap offers to raise it with iron.</summary>
public sealed class ShowDefuseValue : Component, IPointerClick
{
    public Text txtValue;

    /// <summary>
    /// Each choice uses up one item.
    /// </summary>
    public static void OfferIron() => EquipPage.ChooseItem(
        ItemType.EquipTridhatuIron, "使用道具增加熔炼值", "（小提示：熔炼值也可通过分解装备获得）", iron => Client.Equip.UseEquipIron(iron.ID, 1, null));

    protected override void OnEnabled()
    {
        Client.EventMgr.Listen(this, OnValueChange, EventEnum.Player_DefuseValueChange);
        // Catches up with changes that happened before the component was listening.
        Refresh();
    }

    void OnValueChange(EventEnum type, params object[] args) => Refresh();

    public void Refresh() => txtValue.Value = $"{Client.Equip.DefuseValueItem.NowAmount:#,0}";

    public void OnPointerClick(PointerEvent e) => OfferIron();
}
