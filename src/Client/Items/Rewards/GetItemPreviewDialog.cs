namespace GameUI;

/// <summary>Shows what can be won before the player decides. The caller chooses the labels and actions of both buttons.</summary>
public sealed class GetItemPreviewDialog : DialogUI<GetItemPreviewDialog>
{
    public const string ITEM_NAME = "UI/Dialog/Common/GetItemPreviewDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_GetItemPreview, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]) { IsNotCloseClear = true };

    public Text labTitle;
    public Text labTip;
    public Text labOKText;
    public Text labCancelText;
    public Button btnOK, btnCancel;
    public SceneObject goSimpleItems;
    public List<CommonItemIcon> itemList = [];
    public SceneObject goLooplist;
    public LoopListContent scrollContent;
    public SceneObject noRewardTip;
    public SceneObject haveRewards;

    Action? onClickOK;
    Action? onClickCancel;
    Func<bool>? isOKShut, isCancelShut;
    List<ItemAmount> rewardList = [];

    /// <summary>Null or empty texts keep the labels of the template.</summary>
    /// <param name="onClickOK">The callback closes the dialog if it wants it closed.</param>
    /// <param name="onClickCancel">With null, the cancel button closes the dialog.</param>
    /// <param name="isOKShut">Greys the button for as long as it would only tell why it refuses.</param>
    public static void Show(
        string title, List<ItemAmount>? itemList, Action? onClickOK,
        string? contentTip = null, string? okText = null, Action? onClickCancel = null, string? cancelText = null,
        Func<bool>? isOKShut = null, Func<bool>? isCancelShut = null) =>
        UI.Dialog.ShowUI<GetItemPreviewDialog>(ThisInfo, dialog =>
        {
            (dialog.isOKShut, dialog.isCancelShut) = (isOKShut, isCancelShut);
            dialog.SetListData(title, contentTip, okText, itemList, onClickOK, cancelText, onClickCancel);
        });

    public void SetListData(
        string title, string? contentTip, string? okText, List<ItemAmount>? list, Action? onClickOK, string? cancelText, Action? onClickCancel)
    {
        if (list == null)
        {
            Log.Error("************* Reward List is null ! ************");
            return;
        }
        labTitle.Value = title;
        Relabel(labTip, contentTip);
        Relabel(labOKText, okText);
        Relabel(labCancelText, cancelText);
        GreyOut();
        this.onClickOK = onClickOK;
        this.onClickCancel = onClickCancel;

        rewardList = list;
        noRewardTip.Active = list.Count == 0;
        haveRewards.Active = list.Count > 0;
        goSimpleItems.Active = list.Count <= itemList.Count;
        goLooplist.Active = !goSimpleItems.Active;
        if (goSimpleItems.Active)
            SetSimpleItems();
        else
            SetLooplist();
    }

    void GreyOut()
    {
        PlaxoGrey.SetGrey(btnOK, isOKShut?.Invoke() == true);
        PlaxoGrey.SetGrey(btnCancel, isCancelShut?.Invoke() == true);
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        GreyOut();
    }

    static void Relabel(Text label, string? text)
    {
        if (!string.IsNullOrEmpty(text))
            label.Value = text;
    }

    public void SetSimpleItems() => CommonItemIcon.Fill(itemList, rewardList);
    public void SetLooplist() => scrollContent.setData(rewardList);

    public void BtnOK() => onClickOK?.Invoke();
    public void BtnCancle() => (onClickCancel ?? UI.Dialog.CloseUI)();
}
