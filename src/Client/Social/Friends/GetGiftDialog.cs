/*
 * Lists one friend's waiting gifts and shows a panel when there are none. Show hands the friend to
 * SetData, which must run before UpdateGiftLogInfo because that reads info; GetGiftItem calls
 * UpdateGiftLogInfo again after a gift was collected or deleted.
 */
namespace GameUI;

/// <summary>The gifts that wait from one friend.</summary>
public sealed class GetGiftDialog : DialogUI<GetGiftDialog>
{
    public const string ITEM_NAME = "UI/Dialog/Friend/GetGiftDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GetGift, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    public LoopListContent scrollContent;
    public SceneObject goEmpty;

    FriendInfo info;

    public static void Show(FriendInfo friend) => UI.Dialog.ShowUI<GetGiftDialog>(ThisInfo, dialog => dialog.SetData(friend));

    protected override void OnEnabled() => Client.EventMgr.Listen(this, OnGoldChange, EventEnum.Player_GoldChange);

    protected override void OnDisabled() => scrollContent.ClearData();

    /// <summary>A gift's price may have come within reach.</summary>
    void OnGoldChange(EventEnum type, object[] args) => scrollContent.RefreshItemData();

    public void SetData(FriendInfo friend)
    {
        info = friend;
        UpdateGiftLogInfo();
    }

    /// <summary>
    /// Takes the gift list anew from the friend, so a gift that has left it loses its row;
    /// OnGoldChange merely redraws the existing rows.
    /// </summary>
    public void UpdateGiftLogInfo()
    {
        goEmpty.Active = !info.HasGift;
        scrollContent.Refill(info.GetGiftList());
    }
}
