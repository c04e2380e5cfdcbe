namespace Engine;

/// <summary>Makes its rectangle as large as its text or its children want it.</summary>
public sealed class FitContent : Component
{
    public bool Width { get; set; }
    public bool Height { get; set; }
}
