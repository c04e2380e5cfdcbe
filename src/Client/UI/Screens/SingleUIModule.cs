namespace GameUI;

/// <summary>A layer that shows one screen at a time: the next one takes the place of the last.</summary>
public abstract class SingleUIModule(int siblingIndex) : UIModule(siblingIndex)
{
    /// <summary>The type of the shown screen, or None.</summary>
    protected UIType Current { get; set; }

    public override void ShowUI<T>(BaseUIInfo info, Action<T>? onDone = null)
    {
        var last = Current;
        Current = info.Type;
        base.ShowUI<T>(info, ui =>
        {
            onDone?.Invoke(ui);
            if (GetBaseUI(last) is { } before)
                before.HideUI(ui);
        });
    }

    public override void CloseUI()
    {
        if (GetBaseUI(Current) is { } ui)
            ui.HideUI();
        Current = UIType.None;
    }

    public override void ResetData()
    {
        base.ResetData();
        Current = UIType.None;
    }
}
