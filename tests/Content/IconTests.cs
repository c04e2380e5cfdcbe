using ContentBuilder;
using ContentBuilder.Tables;
using GameClient;
using ZorvPlugin.UI;

namespace Tests;

public class IconTests
{
    /// <summary>The built content lies in out/content of the checkout.</summary>
    static readonly string content = Path.GetFullPath("../../content", BuiltContent.Folder);

    /// <summary>
    /// Only the file name in the second tab-separated cell counts, so "a", tab, "x/button-1" gives
    /// "button-1". This must stay below the content field, because static fields are set in the
    /// order of the text.
    /// </summary>
    static readonly HashSet<string> drawn = [.. Directory.GetFiles(Path.Combine(content, "sprites"), "*.tsv").SelectMany(File.ReadLines)
        .Where(line => line != "" && line[0] != '#').Select(line => Path.GetFileName(line.Split('\t')[1]))];

    [Fact]
    public void Every_icon_names_a_sprite_that_is_drawn()
    {
        var icons = Table.Read("Icon", Directory.GetFiles(Path.Combine(content, "tables"), "Icon*.csv"), new Report());

        var sprite = icons.Index("SpriteName");
        Assert.Empty(icons.Rows.Where(row => !drawn.Contains((string)row.Values[sprite])).Select(row => $"{row.File}({row.Line})"));
    }

    [Fact]
    public void Every_plate_of_a_button_has_a_grey_one_of_its_height() => Assert.All(
        drawn.Where(sprite => sprite.StartsWith("button-")), plate => Assert.Contains(GreyButton.GreyPlateOf(plate), drawn));
}
