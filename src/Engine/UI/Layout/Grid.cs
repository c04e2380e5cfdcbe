namespace Engine;

/// <summary>Places its children in cells of one size.</summary>
public class Grid : LayoutGroup
{
    public Vector2 Cell { get; set; } = new(100, 100);
    public Vector2 Spacing { get; set; }

    /// <summary>0 fits as many as there is room for.</summary>
    public int Columns { get; set; }
    public int Rows { get; set; }
}
