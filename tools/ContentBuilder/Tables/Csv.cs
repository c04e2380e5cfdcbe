using System.Text;

namespace ContentBuilder.Tables;

/// <summary>One row of a comma separated file, with the line that it starts on.</summary>
readonly record struct CsvRow(int Line, string[] Cells);

static class Csv
{
    /// <summary>Quoted cells may hold commas, line breaks and doubled quotes. Empty lines are skipped.</summary>
    /// <exception cref="CsvException">A quote is not closed, or text follows a closing quote.</exception>
    public static IEnumerable<CsvRow> Read(string text)
    {
        var cells = new List<string>();
        var cell = new StringBuilder();
        var (line, start) = (1, 1);
        for (var i = text.StartsWith('\uFEFF') ? 1 : 0; i < text.Length;)
        {
            if (text[i] == '"')
                i = Quoted(text, i, cell, ref line);
            else
                while (i < text.Length && text[i] is not (',' or '\n' or '\r'))
                    cell.Append(text[i++]);
            cells.Add(cell.ToString());
            cell.Clear();

            if (i < text.Length && text[i] == ',')
            {
                // A comma at the very end opens one more, empty cell.
                if (++i == text.Length)
                    cells.Add("");
                else
                    continue;
            }
            if (i < text.Length && text[i] == '\r')
                i++;
            if (i < text.Length && text[i] != '\n')
                throw new CsvException(line, "text behind a closing quote");
            i++;
            if (cells.Count > 1 || cells[0] != "")
                yield return new(start, [.. cells]);
            cells.Clear();
            start = ++line;
        }
    }

    static int Quoted(string text, int i, StringBuilder cell, ref int line)
    {
        var opened = line;
        for (i++; i < text.Length; i++)
        {
            if (text[i] == '"' && (i + 1 == text.Length || text[i + 1] != '"'))
                return i + 1;
            if (text[i] == '"')
                i++;
            if (text[i] == '\n')
                line++;
            if (text[i] != '\r')
                cell.Append(text[i]);
        }
        throw new CsvException(opened, "a quote is not closed");
    }
}
