namespace Engine;

public class Slider : Control, IPointerDown, IDrag
{
    public float Min { get; set; }
    public float Max { get; set; } = 1;
    public bool WholeNumbers { get; set; }

    /// <summary>Held inside the range; not-a-number is ignored.</summary>
    public float Value { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Image? Bar { get; set; }
    public RectPlace? Handle { get; set; }
    public Event<float> Changed { get; } = new();

    public virtual void OnPointerDown(PointerEvent e) => throw new NotImplementedException();
    public virtual void OnDrag(PointerEvent e) => throw new NotImplementedException();
}
