namespace GameUI;

/// <summary>A line beside a portrait, gone when there is nothing to say.</summary>
public sealed class CommonPlayerIconText : Component
{
    public Text labText;

    public void SetData(string? text)
    {
        Object.Active = !string.IsNullOrEmpty(text);
        labText.Value = text ?? "";
    }
}
