namespace Engine;

/// <summary>Lets any clickable widget give way under the finger.</summary>
public sealed class PressScale : Component, IPointerDown, IPointerUp
{
    public float Scale { get; set; } = .94f;

    public void OnPointerDown(PointerEvent e) => throw new NotImplementedException();
    public void OnPointerUp(PointerEvent e) => throw new NotImplementedException();
}
