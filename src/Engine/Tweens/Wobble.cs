namespace Engine;

/// <summary>Shakes a widget to and fro; switched off it stands straight again.</summary>
public sealed class Wobble : Component
{
    public float Angle { get; set; } = 8;
    public float Period { get; set; } = .4f;
    public float Pause { get; set; } = 1.2f;
}
