/*
 * Hands the player's fields to the list and shows the icon and number of the keys, which are read
 * anew on creation, with each SetData and after Chest_OpenNow, the event that a field passes along
 * when its chest is opened early.
 */
namespace GameUI;

/// <summary>The list of the chest fields and the player's stock of keys.</summary>
public sealed class ChestContent : Component
{
    public Image imgKeyIcon;
    public Text txtKeyAmount;
    public LoopListContent listChestField;

    protected override void OnCreated()
    {
        Client.EventMgr.Listen(this, OnKeysSpent, EventEnum.Chest_OpenNow);
        RefreshInfo();
    }

    public void SetData()
    {
        listChestField.setData(Client.Chest.ChestFieldDic.Values.ToList());
        RefreshInfo();
    }

    public void RefreshInfo()
    {
        var key = Client.Item.FindItemByType(ItemType.ChestKey)!;
        imgKeyIcon.Sprite = AtlasManager.GetSprite(key.Icon.Content);
        txtKeyAmount.Value = $"x{key.NowAmount}";
    }

    void OnKeysSpent(EventEnum type, object[] args) => RefreshInfo();
}
