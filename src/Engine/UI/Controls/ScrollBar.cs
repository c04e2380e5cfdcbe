namespace Engine;

public class ScrollBar : Slider
{
    /// <summary>The handle's length as a part of the bar.</summary>
    public float Length { get; set; } = 1;
    public bool Vertical { get; set; } = true;
}
