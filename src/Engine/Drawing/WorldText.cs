namespace Engine;

/// <summary>Text in the 3D world.</summary>
public class WorldText : Renderer
{
    [TemplateName("text")] public string Value { get; set; } = "";
    public Font? Font { get; set; }
    public int Size { get; set; } = 30;
    public Color Color { get; set; } = Color.White;
    public TextAlign Align { get; set; } = TextAlign.Center;
}
