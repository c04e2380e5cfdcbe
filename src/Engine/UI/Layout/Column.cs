namespace Engine;

/// <summary>Places its children below each other.</summary>
public class Column : LayoutLine
{
    private protected override bool IsVertical => true;
}
