namespace GameUI;

/// <summary>Lists what an altar can give: heroes, soul stones and other items, each under its heading.</summary>
public sealed class AltarRewardListDialog : DialogUI
{
    public const string ITEM_NAME = "UI/Dialog/Altar/AltarRewardListDialog";
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_AltarRewardList, [UIItemName.DIALOG_BACKGROUND, ITEM_NAME]) { IsNotCloseClear = true };

    /// <summary>It has a split line for each of the three groups.</summary>
    public LoopListContent content;
    public Text txtTitle;

    public static void Show(AltarInfo info) => UI.Dialog.ShowUI<AltarRewardListDialog>(ThisInfo, dialog => dialog.SetData(info));

    public void SetData(AltarInfo info)
    {
        txtTitle.Value = info.Data.Name + "可获得物品";
        SetListData(info);
    }

    public void SetListData(AltarInfo info)
    {
        List<ItemData?> cells = [];
        var headings = 0f;
        foreach (var (group, heading) in info.GetDisplayItemList().Zip(content.splitLines))
        {
            heading.isShow = group.Count > 0;
            if (!heading.isShow)
                continue;
            heading.pos = heading.pos with { Y = -(content.cellHeight * cells.Count / content.rowCount + headings) };
            headings += heading.height;
            cells.AddRange(group);
            while (cells.Count % content.rowCount != 0)
                cells.Add(null);
        }
        content.setData(cells);
    }
}
