/*
 * Fills a tab with a shop's name and red dot, and has the board above it show that shop when the
 * tab is turned on.
 */
namespace GameUI;

/// <summary>The tab of one activity shop.</summary>
public sealed class ActivityShopTitleItem : BaseLoopListItem
{
    public Text[] txtTitles = [];
    public CommonRedPoint redPoint;
    public Toggle toggle;

    ActivityShopInfo? info;

    /// <summary>
    /// Looked up on each use; the tab must sit below a board in the scene.
    /// </summary>
    ActivityShopBoard Board => Object.GetAbove<ActivityShopBoard>()!;

    public override void OnSetItemData(int index, object? obj)
    {
        base.OnSetItemData(index, obj);
        SetItemData(obj as ActivityShopInfo);
    }

    public void SetItemData(ActivityShopInfo? shop)
    {
        if (shop is null)
        {
            Log.Error("======= 无活动商店信息 ======");
            return;
        }
        info = shop;
        Object.Name = $"{shop.ID}";
        foreach (var title in txtTitles)
            title.Value = shop.Name;
        toggle.Group = Board.togList;
        toggle.SetQuietly(shop.ID == Board.CurrentShop?.ID);
        redPoint.SetData(shop.NotifyMark);
    }

    public void OnToggled(bool isOn)
    {
        // Turning a tab off needs no action, and the shop already shown is not fetched again.
        if (isOn && info != Board.CurrentShop)
            Board.ShowContent(info);
    }
}
