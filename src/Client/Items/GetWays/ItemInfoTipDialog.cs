/*
 * Fills a tip window from one ItemData. Show answers null with a text message and otherwise hands
 * the item to SetData, which stores it and calls RefreshData. ResumeUI calls RefreshData again, so
 * the amount and the ways are read anew.
 */
namespace GameUI;

/// <summary>Tells what an item is, how many the player holds and where to get it.</summary>
public sealed class ItemInfoTipDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_ItemInfoTip, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Common/ItemInfoTipDialog"]);

    public SceneObject goWindow;
    public CommonItemIcon itemIcon;
    public Text txtAmount;
    public Text txtIntro;
    public GetWayContent GetWayContent;

    float fullHeight;

    public ItemData? data { get; private set; }

    public static void Show(ItemData? data)
    {
        if (data == null)
            TextTip.Show("物品信息出错！");
        else
            UI.Dialog.ShowUI<ItemInfoTipDialog>(ThisInfo, dialog => dialog.SetData(data));
    }

    /// <summary>The line "拥有 3 件" with the number in the colour of a rich-text tag.</summary>
    public static string HeldText(int amount, string color) => $"拥有 {color}{amount}{UIData.StrColorEnd} 件";

    protected override void OnCreated()
    {
        base.OnCreated();
        // Read once, before RefreshData changes the height. Each refresh subtracts from this value
        // and not from the last result, so the window doesn't keep shrinking.
        fullHeight = goWindow.Rect!.Height;
    }

    public void SetData(ItemData data)
    {
        this.data = data;
        RefreshData();
    }

    public void RefreshData()
    {
        if (data == null)
            return;
        itemIcon.SetItemIconData(data, null, "");
        // Items outside the bag and RewardEquip items show no held amount.
        txtAmount.Value = data.InBag && data.ItemType != ItemType.RewardEquip ? HeldText(data.NowAmount, UIData.StrColorDkGreen) : "";
        txtIntro.Value = data.GetDescription();
        GetWayContent.SetData(data.GetWayInfo.GetWayList());
        // The window gives up the space that the ways leave free: a full height of 600 and a
        // FreeHeight of 150 give 450.
        goWindow.Rect!.Height = fullHeight - GetWayContent.FreeHeight;
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        RefreshData();
    }
}
