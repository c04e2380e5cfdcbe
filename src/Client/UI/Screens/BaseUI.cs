namespace GameUI;

/// <summary>
/// A screen. Derive from the base of its layer: <see cref="DialogUI"/>, <see cref="TipUI"/>, <see cref="LoadUI"/>,
/// <see cref="HelpUI"/> or <see cref="FocusUI"/>. It opens itself with a static Show, which hands its registration
/// (<see cref="BaseUIInfo"/>) to the layer's <see cref="UIModule.ShowUI{T}"/>.
/// </summary>
public abstract class BaseUI : BaseItem
{
    /// <summary>The registration with which the screen was shown.</summary>
    public BaseUIInfo Info { get; internal set; }

    /// <summary>The opening whose contents it shows. See <see cref="UIStack.OpeningOf"/>.</summary>
    internal object? Opening { get; set; }

    protected abstract UIModule Layer { get; }

    public virtual void ShowUI() => Layer.ShowItem(Info.ItemNames);
    public virtual void HideUI() => Layer.HideItem(Info.ItemNames);

    /// <summary>Hides the items that the replacing screen does not list.</summary>
    public void HideUI(BaseUI other) => Layer.HideItem(Info.ItemNames.FindAll(path => !other.Info.ItemNames.Contains(path)));

    /// <summary>Called when another dialog opens above this one.</summary>
    public virtual void PauseUI() { }

    /// <summary>Called when the dialogs above have closed.</summary>
    public virtual void ResumeUI() { }

    /// <summary>Called when something has changed behind the open screen. Most screens show it as they do when the player comes back.</summary>
    public virtual void Renew() => ResumeUI();

    /// <summary>Fills the widgets. It is called each time the screen is shown.</summary>
    public virtual void SetData() { }
    public virtual void ResetData() { }
    public virtual void BeforeShow() { }

    public virtual void OnShow<T>(List<BaseItem> items, Action<T>? onDone) where T : BaseUI
    {
        ShowUI();
        onDone?.Invoke((this as T)!);
        SetData();
    }

    public virtual void BeforeHide() { }
}
