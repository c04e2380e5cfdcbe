namespace GameUI;

/// <summary>Lets the player pick one of some things: potions, materials, gems.</summary>
public sealed class CommonChooseDialog : DialogUI<CommonChooseDialog>
{
    public const string ITEM_NAME = "UI/Dialog/Common/CommonChooseDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_CommonChoose, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]);

    /// <summary>The slots. Each has its own parent, which is hidden when the slot is unused.</summary>
    public CommonChooseItem[] Item = [];
    public Text txtTitle;
    public Text txtTips;

    static readonly Purpose<ItemData?> selected = new(null);

    static ItemData? selectedData { get => selected.Value; set => selected.Value = value; }

    Action<ItemData>? onSelect;
    List<ItemAmount> itemList = [];
    bool isCloseOK = true;

    /// <param name="isCloseOK">Whether the dialog closes with the choice; else the player may go on choosing.</param>
    public static void Show(List<ItemAmount> itemList, Action<ItemData>? onSelect, string title, string tips, bool isCloseOK) =>
        UI.Dialog.ShowUI<CommonChooseDialog>(ThisInfo, () => selectedData = null, dialog => dialog.SetData(itemList, onSelect, title, tips, isCloseOK));

    public void SetData(List<ItemAmount> itemList, Action<ItemData>? onSelect, string title, string tips, bool isCloseOK)
    {
        (this.itemList, this.onSelect, this.isCloseOK) = (itemList, onSelect, isCloseOK);
        txtTitle.Value = title;
        txtTips.Value = tips;
        RefreshData();
    }

    public override void ResumeUI()
    {
        base.ResumeUI();
        if (itemList.Count == 0)
            UI.Dialog.CloseUI();
    }

    /// <summary>Selects the first thing that the player has, unless one is selected that is not used up.</summary>
    public void RefreshData()
    {
        if (selectedData is { NowAmount: < 1 })
            selectedData = null;
        for (var i = 0; i < Item.Length; i++)
        {
            if (i >= itemList.Count)
            {
                Item[i].Place.Parent!.Object.Active = false;
                continue;
            }
            Item[i].SetData(itemList[i].Data);
            if (itemList[i] is { Amount: > 0, Data: { NowAmount: > 0 } held })
                selectedData ??= held;
        }
        if (selectedData is not null)
            SelectIntensifySymbol(selectedData);
    }

    public void SelectIntensifySymbol(ItemData data)
    {
        selectedData = data;
        foreach (var item in Item)
            item.SelectIntensifySymbol(data);
    }

    public void BtnOKorCancel(bool flag)
    {
        if (flag && onSelect is not null)
        {
            if (selectedData is null)
            {
                TextTip.Show("没有可以使用的物品哦,快去获取吧!");
                return;
            }
            onSelect(selectedData);
        }
        if (flag && !isCloseOK)
            RefreshData();
        else
            UI.Dialog.CloseUI();
    }
}
