/*
 * Gives a LoopListContent ten thousand numbered lines and a split line before each thousand,
 * placed by calculation.
 */
namespace GameUI;

/// <summary>Fills a long list, with a heading before each thousand.</summary>
public sealed class GalleryList : Component
{
    const int Rows = 10_000, Part = 1000, Heading = 72;

    public LoopListContent List;

    protected override void OnStarted()
    {
        // The height of one part without its heading. Heading i lies below i such parts and i
        // earlier headings of 72 each.
        var lines = Part / List.rowCount * List.cellHeight;
        List.splitLines = new SplitLine[Rows / Part];
        for (var i = 0; i < List.splitLines.Length; i++)
            List.splitLines[i] = new() { obj = "SplitLine", data = $"第{i + 1}千", height = Heading, pos = new(0, List.offset - i * (lines + Heading)) };

        var rows = new List<string>(Rows);
        for (var i = 1; i <= Rows; i++)
            rows.Add($"第 {i} 声钟");
        List.setData(rows);
    }
}
