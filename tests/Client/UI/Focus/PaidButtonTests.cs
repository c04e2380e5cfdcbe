using System.Text.RegularExpressions;
using System.Xml.Linq;

namespace Tests.Focus;

/// <summary>
/// A remote control starts on nothing that costs, which buttons say by a tag. Only this check knows the usual words for it, so a label can
/// be reworded without moving the focus. The tour finds the buttons whose price is set by code.
/// </summary>
public partial class PaidButtonTests
{
    [Fact]
    public void Each_button_that_buys_sells_or_gives_away_says_so()
    {
        var folder = Path.Combine(Repository.Root, "content", "UI");
        var silent =
            from file in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories)
            where !file.Contains("Gallery")
            from button in XDocument.Load(file).Descendants("Button")
            where button.Attribute("tag") is not { Value: "paid" or "first" }
            let label = (string?)button.Attribute("text") ?? (string?)button.Elements("Text").FirstOrDefault()?.Attribute("text") ?? ""
            where Costly().IsMatch(label)
            select $"{Path.GetRelativePath(folder, file)}: {label}";
        Assert.Empty(silent);
    }

    [GeneratedRegex("购买|充值$|付款$|^扩充|复活$|^摇一摇|出售$|^熔炼$|^分解$")]
    private static partial Regex Costly();
}
