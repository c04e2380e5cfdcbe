/*
 * Leads to MoneyTreeDialog under the picture of the player's gold.
 */
using GameUI;

namespace GameClient;

public sealed class ItemGetWayMoneyTree : IItemGetWay
{
    public SpriteData GetIcon() => Client.Me.Gold.Data.Icon.Content;
    public string GetName() => "万宝窟";
    public bool ShowGreenPoint() => false;
    /// <summary>
    /// A null GetFunc() counts as unlocked, because the pattern needs an object whose Unlocked is
    /// false.
    /// </summary>
    public bool IsLocked => Client.MoneyTree.GetFunc() is { Unlocked: false };

    public void BtnClick() => MoneyTreeDialog.Show();
}
