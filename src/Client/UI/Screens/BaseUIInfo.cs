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
    /// With 0 or more the screen is a menu with its own stack level. A negative value makes it a dialog over the current menu. Scripts that register
    /// screens count on the default, whatever the name of their type.
    /// </summary>
    public int SortIndex = -1;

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
