namespace GameClient;

/// <summary>Prepares text that players wrote for labels that read markup.</summary>
public static class PlayerText
{
    const int LongestShown = 200;

    /// <summary>Shows markup as it was typed and cuts off what is far longer than any input field allows.</summary>
    public static string Plain(string text)
    {
        if (text.Length > LongestShown)
            text = text[..LongestShown] + "…";
        // A zero-width space behind the bracket keeps a label from reading it as a tag.
        return text.Replace("<", "<\u200B");
    }

    /// <summary>Like <see cref="Plain"/>, for labels of a single line.</summary>
    public static string Line(string text) => Plain(WithoutBreaks(text));

    public static string WithoutBreaks(string text) => text.Replace("\n", "").Replace("\t", "").Replace("\r", "");
}
