namespace ZorvPlugin.UI;

/// <summary>Looks up fonts by name. A missing font is logged and returned as null.</summary>
public static class FontManager
{
    static readonly Dictionary<string, Font> FontList = [];

    public static Font? GetFont(string fontName, bool fromUResource = true)
    {
        if (FontList.TryGetValue(fontName, out var known))
            return known;
        var path = "Fonts/" + fontName;
        var font = fromUResource ? UResources.Load<Font>(path) : Resources.Load<Font>(path);
        if (font)
            FontList.Add(fontName, font);
        else
            Log.Error($"获取Font：{fontName}失败！");
        return font;
    }
}
