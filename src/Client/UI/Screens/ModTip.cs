namespace GameUI;

/// <summary>The layer of messages and covers above the menus. Each closes on its own.</summary>
public class ModTip() : UIModule(3)
{
    /// <summary>What shows now, in the order of opening; what was shown twice stands here twice.</summary>
    public List<UIType> ShowList { get; } = [];

    public override void ShowUI<T>(BaseUIInfo info, Action<T>? onDone = null)
    {
        ShowList.Add(info.Type);
        base.ShowUI(info, onDone);
    }

    public void CloseUI<T>(BaseUIInfo info) where T : TipUI
    {
        if (GetBaseUI<T>(info.Type) is var ui && ui)
            ui.HideUI();
        ShowList.Remove(info.Type);
    }

    public override void CloseUI()
    {
        foreach (var type in ShowList)
            if (GetBaseUI(type) is var ui && ui)
                ui.HideUI();
        ShowList.Clear();
    }

    /// <summary>The player signs out: what still waits to be shown is about the old session.</summary>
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
