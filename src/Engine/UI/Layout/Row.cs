namespace Engine;

/// <summary>Places its children side by side.</summary>
public class Row : LayoutGroup
{
    public float Spacing { get; set; }

    /// <summary>Gives children the sizes they want; off, they keep their own.</summary>
    public bool SizeWidth { get; set; }
    public bool SizeHeight { get; set; }

    /// <summary>Shares free room among the children.</summary>
    public bool FillWidth { get; set; }
    public bool FillHeight { get; set; }
}
