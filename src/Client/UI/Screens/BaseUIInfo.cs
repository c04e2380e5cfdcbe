namespace GameUI;

/// <summary>
/// The registration of a screen, kept in a static field of its class: its type, its items from back to front, and how it is
/// stacked.
/// </summary>
public class BaseUIInfo
{
    /// <summary>The screens used so far. The first registration of a type stays.</summary>
    public static Dictionary<UIType, BaseUIInfo> BaseUIInfos { get; } = [];

    public UIType Type;
    public List<string> ItemNames;

    /// <summary>
    /// With 0 or more the screen is a menu with its own stack level. A negative value makes it a dialog over the current menu. The type's name
    /// tells which of them it is, except for two dialogs whose names are older.
    /// </summary>
    public int SortIndex;

    /// <summary>A menu that takes the place of the current one instead of covering it.</summary>
    public bool IsChangeStack;
    public bool IsAsync;

    /// <summary>Stays loaded when another menu covers it.</summary>
    public bool IsNotCloseClear;

    /// <summary>The dialog tells of something that has happened. Who goes elsewhere from it does not come back to it.</summary>
    public bool IsNews;

    /// <summary>The dialog shows only while its control is held or has the focus. Whatever opens next closes it.</summary>
    public bool IsHeld;

    /// <summary>Showing this menu empties the stack first.</summary>
    public bool IsInBottomStack;

    public BaseUIInfo(UIType type, List<string> names)
    {
        Type = type;
        ItemNames = names;
        SortIndex = type.ToString().StartsWith("Menu_") && type is not (UIType.Menu_Defeat or UIType.Menu_Helper) ? 0 : -1;
        BaseUIInfos.TryAdd(type, this);
    }

    public BaseUIInfo(UIType type, List<string> names, int sort, bool changeStack, bool async) : this(type, names)
    {
        SortIndex = sort;
        IsChangeStack = changeStack;
        IsAsync = async;
    }

    public static BaseUIInfo? Get(UIType type) => BaseUIInfos.GetValueOrDefault(type);
}
