namespace GameUI;

/// <summary>
/// The registration of a screen, kept in a static field of its class: its type, the items it is made of, the hindmost first,
/// and how it takes its place among the others.
/// </summary>
public class BaseUIInfo
{
    /// <summary>The screens used so far. The first registration of a type stays.</summary>
    public static Dictionary<UIType, BaseUIInfo> BaseUIInfos { get; } = [];

    public UIType Type;
    public List<string> ItemNames;

    /// <summary>From 0 on the screen is a menu, on a level of its own; below, a dialog over the current menu.</summary>
    public int SortIndex = -1;

    /// <summary>A menu that takes the place of the current one instead of covering it.</summary>
    public bool IsChangeStack;
    public bool IsAsync;

    /// <summary>Stays loaded when another menu covers it.</summary>
    public bool IsNotCloseClear;

    /// <summary>Below this menu there is nothing: showing it forgets the way that led there.</summary>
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
