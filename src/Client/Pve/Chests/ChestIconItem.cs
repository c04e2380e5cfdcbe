/*
 * Draws one kind of chest with the amount from its bag entry. OnEnabled looks the chest and the
 * entry up again each time, and a put-in event only writes the amount of that entry anew.
 */
namespace GameUI;

/// <summary>A kind of chest and how many of it the bag holds.</summary>
public sealed class ChestIconItem : Component
{
    public int chestId;
    public Image imgIcon;
    public Text txtAmount;

    ChestData? data;
    BagItemInfo? bagItemInfo;

    protected override void OnCreated() => Client.EventMgr.Listen(this, OnPutIn, EventEnum.Chest_PutIn);

    protected override void OnEnabled()
    {
        data = Client.Chest.GetChest(chestId);
        if (data == null)
            return;
        bagItemInfo = Client.Chest.GetChestInBag(data);
        imgIcon.Sprite = AtlasManager.GetSprite(data.Item.Icon.Content);
        SetAmount();
    }

    /// <summary>
    /// Without a bag entry the amount counts as 0, so the text reads x0.
    /// </summary>
    public void SetAmount() => txtAmount.Value = $"x{bagItemInfo?.Amount ?? 0}";

    void OnPutIn(EventEnum type, object[] args) => SetAmount();
}
