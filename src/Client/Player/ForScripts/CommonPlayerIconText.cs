namespace GameUI;

/// <summary>A label beside a portrait, hidden when empty.</summary>
public sealed class CommonPlayerIconText : Component
{
    public Text labText;

    public void SetData(string? text)
    {
        Object.Active = !string.IsNullOrEmpty(text);
        labText.Value = text ?? "";
    }
}
