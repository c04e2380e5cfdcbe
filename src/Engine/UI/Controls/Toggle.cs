namespace Engine;

public class Toggle : Control, IPointerClick
{
    /// <summary>Handlers run at once, also when code sets it, but only on a real change.</summary>
    public bool On { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public void SetQuietly(bool on) => throw new NotImplementedException();

    /// <summary>Shown while it is on; <see cref="OffMark"/> while it is off.</summary>
    public SceneObject? Mark { get; set; }
    public SceneObject? OffMark { get; set; }
    public ToggleGroup? Group { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Event<bool> Changed { get; } = new();

    public virtual void OnPointerClick(PointerEvent e) => throw new NotImplementedException();
}
