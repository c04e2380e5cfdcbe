namespace Engine;

/// <summary>The rules of Chinese typesetting for the ends of lines.</summary>
static class LineBreak
{
    const string NeverFirst = "，。、；：？！）》」』】〕〉〗’”…·～％‰℃々ー,.;:?!)]}%>";
    const string NeverLast = "（《「『【〔〈〖‘“￥＃([{<$#";

    /// <summary>Whether a line may end between two characters that stand beside each other.</summary>
    public static bool IsAllowed(int before, int after)
    {
        if (Binds(before) || Binds(after) || IsSpace(after) || IsIn(NeverFirst, after) || IsIn(NeverLast, before))
            return false;
        if (before == '—' && after == '—' || before is >= '0' and <= '9' && after is '万' or '亿')
            return false;
        return IsSpace(before) || IsWide(before) || IsWide(after);
    }

    public static bool IsSpace(int character) => character is ' ' or '\t' or '\u3000' or '\u200B';

    /// <summary>No-break spaces and the word joiner.</summary>
    static bool Binds(int character) => character is '\u00A0' or '\u202F' or '\u2060' or '\uFEFF';

    /// <summary>Chinese, Japanese and Korean characters with their full-width signs, pictures, and the long dash.</summary>
    static bool IsWide(int character) => character is >= 0x2E80 and <= 0xD7AF or >= 0xF900 and <= 0xFAFF or >= 0xFE30 and <= 0xFE4F or >= 0xFF00 and <= 0xFFEF or >= 0x1F000 or '—';

    static bool IsIn(string signs, int character) => character <= char.MaxValue && signs.Contains((char)character);
}
