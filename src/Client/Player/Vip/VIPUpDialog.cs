namespace GameUI;

/// <summary>Lists the privileges of the VIP level that the player has just reached.</summary>
public sealed class VIPUpDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_VipUp, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Player/VIPUpDialog"])
    {
        IsNotCloseClear = true,
    };

    public ListItemName item;
    public Place table;
    public Text txtTitle;

    public static void Show(int vipLevel) => UI.Dialog.ShowUI<VIPUpDialog>(ThisInfo, dialog => dialog.SetData(vipLevel));

    public void SetData(int vipLevel)
    {
        txtTitle.Value = $"VIP{vipLevel} 特权";
        ClearTable();

        // The first line tells how to reach the level.
        var lines = Client.VIP.VIPList[vipLevel].Description.Split('\n');
        for (var i = 1; i < lines.Length; i++)
            AddItem(i + 1, lines[i]);
        DiamondDialog.instance?.RefreshVipData();
    }

    public void AddItem(int index, string context) =>
        UI.CopyInstance(table, UResources.Load<SceneObject>("UI/Item/" + item)!).Get<VIPInfoItem>()!.SetInfo(index, context);

    public void ClearTable() => table.Object.DestroyChildren(now: true);
}
