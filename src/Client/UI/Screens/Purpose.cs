namespace GameUI;

/// <summary>
/// What a menu was opened for, such as the hero of a hero's page. Each level of the navigation stack keeps a value of its own, so a
/// menu comes back with what it showed. The menu that opens next starts with the same value.
/// </summary>
public sealed class Purpose<T>(T first)
{
    public T Value
    {
        get => Of(UI.Dialog.Purposes);
        set => UI.Dialog.Purposes[this] = value;
    }

    /// <summary>The value of a level on the way back.</summary>
    public T Of(UIStack level) => Of(level.Purposes);

    T Of(Dictionary<object, object?> purposes) => purposes.TryGetValue(this, out var value) ? (T)value! : first;
}
