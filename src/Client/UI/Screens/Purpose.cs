namespace GameUI;

/// <summary>
/// What a menu was opened for, such as the hero of a hero's page. Each level of the navigation stack keeps a value of its own, so a
/// menu comes back with what it showed. The menu that opens next starts with the same value.
/// </summary>
public sealed class Purpose<T>(T first)
{
    public T Value
    {
        get => UI.Dialog.Purposes.TryGetValue(this, out var value) ? (T)value! : first;
        set => UI.Dialog.Purposes[this] = value;
    }
}
