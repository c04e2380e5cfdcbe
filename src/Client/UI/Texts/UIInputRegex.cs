using System.Text.RegularExpressions;

namespace GameUI;

/// <summary>Removes white space from typed names and codes.</summary>
public static partial class UIInputRegex
{
    [GeneratedRegex(@"[\r\n\s]")]
    private static partial Regex regText { get; }

    public static string IgnoreSpecialCharacters(string text) => regText.Replace(text, "");
}
