/*
 * Raises Click only while CanUse holds; without a Label, Text reads as empty and setting it does
 * nothing.
 */
namespace Engine;

public class Button : Control, IPointerClick
{
    public Event Click { get; } = new();

    public Text? Label { get; set; }
    public string Text { get => Label ? Label.Value : ""; set { if (Label) Label.Value = value; } }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (CanUse)
            Click.Raise();
    }
}
