namespace GameUI;

/// <summary>
/// A menu or a dialog. It is unloaded when it is hidden, unless its registration sets <see cref="BaseUIInfo.IsNotCloseClear"/>.
/// </summary>
public abstract class DialogUI : BaseUI
{
    protected override UIModule Layer => UI.Dialog;

    public override void HideUI()
    {
        base.HideUI();
        if (!Info.IsNotCloseClear)
            UI.Dialog.ClearUI(Info);
    }

    public override void PauseUI() => UI.Dialog.PauseItem(Info.ItemNames, Place.Parent!);

    public override void ResumeUI()
    {
        UI.Dialog.ResumeItem(Info.ItemNames, Place.Parent!);
        ShowChanges();
    }

    /// <summary>Lets its parts show what has changed meanwhile.</summary>
    internal void ShowChanges()
    {
        foreach (var part in Object.GetAllBelow<IUpToDate>())
            part.ShowChanges();
    }

    public override void OnShow<T>(List<BaseItem> items, Action<T>? onDone)
    {
        base.OnShow(items, onDone);
        for (var i = 0; i < items.Count; i++)
            ModDialog.Put(items[i], Place.Parent!, i);
    }
}

/// <summary>A menu or a dialog that others reach while it is open.</summary>
public abstract class DialogUI<T> : DialogUI where T : DialogUI<T>
{
    /// <summary>The one opened last, or null.</summary>
    [NeverDestroyed]
    public static T? instance { get => field ? field : null; protected set; }

    protected override void OnCreated() => instance = (T)this;

    protected override void OnDestroyed()
    {
        if (ReferenceEquals(instance, this))
            instance = null;
    }
}
