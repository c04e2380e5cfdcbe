namespace ZorvPlugin.UI;

/// <summary>Gives a text without a font the one of this name.</summary>
public sealed class TextFontReassign : Component
{
    public string FontName = "sans";

    /// <summary>Defaults to the component on the same object.</summary>
    public Text? text;

    protected override void OnCreated() => ReAssigne();
    protected override void OnStarted() => ReAssigne();

    public void ReAssigne()
    {
        if (!text)
            text = Object.Get<Text>();
        if (text && !text.Font)
            text.Font = FontManager.GetFont(FontName);
    }

    /// <summary>Redraws the text after the font's texture was rebuilt.</summary>
    public void UpdateFont(Font font)
    {
        if (text && text.Font == font)
            text.MarkChanged();
    }
}
