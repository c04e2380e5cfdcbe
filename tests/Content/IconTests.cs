using ContentBuilder;
using ContentBuilder.Tables;
using GameClient;

namespace Tests;

public class IconTests
{
    [Fact]
    public void Every_icon_names_a_sprite_that_is_drawn()
    {
        // The built content lies in out/content of the checkout.
        var content = Path.GetFullPath("../../content", BuiltContent.Folder);
        var drawn = Directory.GetFiles(Path.Combine(content, "sprites"), "*.tsv").SelectMany(File.ReadLines)
            .Where(line => line != "" && line[0] != '#').Select(line => Path.GetFileName(line.Split('\t')[1])).ToHashSet();
        var icons = Table.Read("Icon", Directory.GetFiles(Path.Combine(content, "tables"), "Icon*.csv"), new Report());

        var sprite = icons.Index("SpriteName");
        Assert.Empty(icons.Rows.Where(row => !drawn.Contains((string)row.Values[sprite])).Select(row => $"{row.File}({row.Line})"));
    }
}
