namespace GameUI;

/// <summary>One level of the navigation stack: a menu and the dialogs opened over it, oldest first.</summary>
public class UIStack(UIType menu, params IEnumerable<UIType> dialogs)
{
    public UIStack() : this(UIType.None) { }

    /// <summary>The level of a dialog over another one. What their menu was opened for is one and the same.</summary>
    public UIStack(UIStack other) : this(other.Menu, other.DialogList)
    {
        Purposes = other.Purposes;
        States = other.States;
        Fillings = new(other.Fillings);
    }

    public UIType Menu { get; set; } = menu;
    public List<UIType> DialogList { get; } = [.. dialogs];

    /// <summary>The value of each <see cref="Purpose{T}"/> while this level is shown.</summary>
    internal Dictionary<object, object?> Purposes { get; init; } = [];

    /// <summary>What the player had open and typed on screens that have been unloaded since.</summary>
    internal Dictionary<UIType, ScreenState> States { get; init; } = [];

    /// <summary>What filled each dialog when it was opened. A dialog that a menu has covered is made anew and needs it again.</summary>
    internal Dictionary<UIType, Action<BaseUI>> Fillings { get; } = [];

    /// <summary>See <see cref="ModDialog.Leave"/>.</summary>
    internal bool IsLeft { get; set; }

    /// <summary>Tells one opening of a screen from another of the same screen.</summary>
    internal object? OpeningOf(UIType type) => type == Menu ? Purposes : Fillings.GetValueOrDefault(type);

    /// <summary>Gives a screen that was unloaded, or opened for something else meanwhile, what it showed on this level.</summary>
    internal void Fill(BaseUI ui)
    {
        ui.Opening = OpeningOf(ui.Info.Type);
        Fillings.GetValueOrDefault(ui.Info.Type)?.Invoke(ui);
    }

    /// <summary>The top dialog, or None. Setting it puts another one on top.</summary>
    public UIType Dialog
    {
        get => DialogList.Count == 0 ? UIType.None : DialogList[^1];
        set => DialogList.Add(value);
    }

    /// <summary>What this level shows that the other does not.</summary>
    public UIStack GetDiffStack(UIStack other) =>
        new(Menu == other.Menu ? UIType.None : Menu, DialogList.Where(dialog => !other.DialogList.Contains(dialog)));

    /// <summary>All screens, the menu first; the position is the number of the layer that shows it.</summary>
    public List<UIType> GetTypeList() => [Menu, .. DialogList];

    public List<string> GetItemNameList() => [.. GetTypeList().SelectMany(type => BaseUIInfo.Get(type)?.ItemNames ?? [])];
}
