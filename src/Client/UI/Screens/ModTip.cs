namespace GameUI;

/// <summary>The layer of messages and covers above the menus. Each closes on its own.</summary>
public class ModTip() : UIModule(3)
{
    /// <summary>The shown tips in the order of opening. A tip that was shown twice is listed twice.</summary>
    public List<UIType> ShowList { get; } = [];

    public override void ShowUI<T>(BaseUIInfo info, Action<T>? onDone = null)
    {
        ShowList.Add(info.Type);
        base.ShowUI(info, onDone);
    }

    public void CloseUI<T>(BaseUIInfo info) where T : TipUI
    {
        if (GetBaseUI<T>(info.Type) is { } ui)
            ui.HideUI();
        ShowList.Remove(info.Type);
        GiveBack(info.ItemNames);
    }

    /// <summary>Returns shared items, such as the veil, to the topmost open tip that lists them.</summary>
    void GiveBack(List<string> paths)
    {
        for (var i = ShowList.Count - 1; i >= 0; i--)
        {
            if (GetBaseUI(ShowList[i]) is { } below && below.State == BaseItem.StateEnum.Show && below.Info.ItemNames.Exists(paths.Contains))
            {
                below.ShowUI();
                return;
            }
        }
    }

    /// <summary>Shows the items above all other tips.</summary>
    public override void ShowItem(List<string> paths)
    {
        foreach (var path in paths)
            if (GetBaseItem(path) is { } item)
                item.Place.ToFront();
        base.ShowItem(paths);
    }

    public override void CloseUI()
    {
        foreach (var type in ShowList)
            if (GetBaseUI(type) is { } ui)
                ui.HideUI();
        ShowList.Clear();
    }

    /// <summary>Also drops the queued messages, because they belong to the session that ends.</summary>
    public override void ClearUI()
    {
        foreach (var ui in BaseUIList.Values)
            if (ui)
                ui.ResetData();
        base.ClearUI();
    }

    public override void ResetData()
    {
        base.ResetData();
        CloseUI();
    }
}
