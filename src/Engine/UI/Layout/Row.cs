namespace Engine;

/// <summary>Places its children side by side.</summary>
public class Row : LayoutLine
{
    private protected override bool IsVertical => false;
}
