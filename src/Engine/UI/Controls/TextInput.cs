namespace Engine;

public class TextInput : Control, IPointerClick
{
    [TemplateName("text")] public string Value { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public Text? Label { get; set; }
    public Text? Placeholder { get; set; }
    public int Limit { get; set; }
    public bool DigitsOnly { get; set; }
    public bool Password { get; set; }
    public bool SeveralLines { get; set; }
    public bool Editing => throw new NotImplementedException();
    public Event<string> Changed { get; } = new();

    /// <summary>Enter was pressed or the field lost the keyboard.</summary>
    public Event<string> Edited { get; } = new();

    public void Edit() => throw new NotImplementedException();
    public void EndEdit() => throw new NotImplementedException();
    public virtual void OnPointerClick(PointerEvent e) => throw new NotImplementedException();
}
