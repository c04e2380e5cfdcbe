namespace ZorvPlugin.Focus;

/// <summary>The registered controls below one root.</summary>
public sealed class FocusContainer(FocusRoot root)
{
    public FocusRoot Root { get; } = root;
    public List<FocusItem> Items { get; } = [];
}
