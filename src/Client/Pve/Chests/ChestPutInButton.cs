/*
 * Offers one kind of chest for the field of the ChestListItem found above it in the scene.
 * Enabling loads the chest and dims the button if the bag holds none; a put-in event repeats that
 * check. A click either reports the lack or passes the chest to the list item, which sends the
 * request.
 */
namespace GameUI;

/// <summary>Puts one kind of chest into the field of the list item above it.</summary>
public sealed class ChestPutInButton : Component, IPointerClick
{
    public int chestId;
    public Image imgRedPoint;
    public Text txtButton;
    public Image imgIcon;

    ChestListItem? chestItem;
    ChestData? data;

    protected override void OnCreated() => chestItem = Object.GetAbove<ChestListItem>(hidden: true);

    protected override void OnEnabled()
    {
        Client.EventMgr.Listen(this, OnPutIn, EventEnum.Chest_PutIn);
        data = Client.Chest.GetChest(chestId);
        if (data == null)
            return;
        txtButton.Value = $"放入\n{data.Item.Name}";
        imgIcon.Sprite = AtlasManager.GetSprite(data.Item.Icon.Content);
        SetRedPoint();
    }

    public void SetRedPoint()
    {
        // An unknown chest gives null here, and null >= 1 is false, so it is drawn like a chest
        // that the bag lacks.
        var isInBag = data?.Item.NowAmount >= 1;
        imgRedPoint.Object.Active = isInBag;
        imgIcon.Color = Color.White.WithAlpha(isInBag ? 1 : .35f);
        txtButton.Color = txtButton.Color.WithAlpha(isInBag ? 1 : .6f);
    }

    public void OnPointerClick(PointerEvent e)
    {
        // An unknown chest does not match this pattern and goes on to PutInChest, which turns null
        // away without a request.
        if (data is { Item.NowAmount: < 1 })
        {
            TextTip.Show($"{data.Item.Name}不足");
            ItemInfoTipDialog.Show(data.Item);
        }
        else if (chestItem)
        {
            chestItem.PutInChest(data, null);
        }
        else
        {
            Log.Error($"天鉴{chestId} - 获取宝箱位信息出错");
        }
    }

    void OnPutIn(EventEnum type, object[] args) => SetRedPoint();
}
