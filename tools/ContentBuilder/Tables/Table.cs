/*
 * Builds one table from its CSV files and checks the cells as they come in. Read adds the files
 * one by one, where the first valid header sets the columns and later ones must match it, and then
 * looks for repeated values across all files. Mistakes in a file's form travel as CsvException to
 * the Add that opened it; mistakes in cells go straight to the report, so one run shows many of
 * them.
 */
namespace ContentBuilder.Tables;

/// <summary>A table with the values of its rows. Large ones may lie in several files: Icon.csv, Icon.heroes.csv.</summary>
sealed class Table(string name, Report report)
{
    public string Name => name;
    public IReadOnlyList<Column> Columns { get; private set; } = [];
    public List<Row> Rows { get; } = [];

    /// <summary>The first file, which is named in errors about the whole table.</summary>
    public string File { get; private set; } = "";

    /// <summary>Rows with mistakes are reported and left out.</summary>
    public static Table Read(string name, IEnumerable<string> files, Report report)
    {
        var table = new Table(name, report);
        // The order is fixed so that the same file leads each time; Icon.csv comes before
        // Icon.heroes.csv because 'c' sorts before 'h'.
        foreach (var file in files.Order(StringComparer.Ordinal))
            table.Add(file);
        table.CheckUnique();
        return table;
    }

    /// <summary>
    /// Gives -1 for an unknown column. Upper and lower case matter here.
    /// </summary>
    public int Index(string column)
    {
        for (var i = 0; i < Columns.Count; i++)
            if (Columns[i].Name == column)
                return i;
        return -1;
    }

    /// <summary>Adds a column that stands in no file.</summary>
    public void Add(Column column, Func<Row, object> value)
    {
        Columns = [.. Columns, column];
        // The function sees the row as it was, without the new value.
        for (var i = 0; i < Rows.Count; i++)
            Rows[i] = Rows[i] with { Values = [.. Rows[i].Values, value(Rows[i])] };
    }

    void Add(string file)
    {
        try
        {
            // Csv.Read is lazy; ToList runs it to the end, so an unclosed quote anywhere rejects
            // the file before a row is added.
            var rows = Csv.Read(System.IO.File.ReadAllText(file)).ToList();
            if (rows.Count == 0)
                throw new CsvException(1, "the line with the columns is missing");
            var columns = ReadColumns(rows[0]);
            if (File == "")
                (File, Columns) = (file, columns);
            else if (!columns.SequenceEqual(Columns))
                throw new CsvException(rows[0].Line, $"the columns differ from those in {Path.GetFileName(File)}");
            foreach (var row in rows.Skip(1))
                Add(file, row);
        }
        catch (CsvException wrong)
        {
            report.Error(file, wrong.Line, wrong.Message);
        }
    }

    static Column[] ReadColumns(CsvRow row)
    {
        var columns = row.Cells
            .Select(cell => Column.Read(cell) ?? throw new CsvException(row.Line, $"'{cell}' is no column like Name:int"))
            .ToArray();
        // Case is ignored because SQLite treats "Id" and "ID" as the same column.
        var twice = columns.GroupBy(column => column.Name, StringComparer.OrdinalIgnoreCase).FirstOrDefault(same => same.Count() > 1);
        return twice is null ? columns : throw new CsvException(row.Line, $"there are two columns {twice.Key}");
    }

    void Add(string file, CsvRow row)
    {
        if (row.Cells.Length != Columns.Count)
        {
            report.Error(file, row.Line, $"{row.Cells.Length} cells for {Columns.Count} columns");
            return;
        }
        var values = new object?[Columns.Count];
        for (var i = 0; i < values.Length; i++)
        {
            // Null means that the cell does not fit, DBNull that it is empty and may be. The loop
            // goes on after a misfit so that each bad cell of the row is reported.
            values[i] = Columns[i].Value(row.Cells[i]);
            if (values[i] is null)
                report.Error(file, row.Line, $"{Columns[i].Name} is {Columns[i].Type}, not {(row.Cells[i] == "" ? "empty" : $"'{row.Cells[i]}'")}");
        }
        if (!values.Contains(null))
            Rows.Add(new(file, row.Line, values!));
    }

    void CheckUnique()
    {
        for (var i = 0; i < Columns.Count; i++)
        {
            if (!Columns[i].Unique)
                continue;
            // Empty cells may repeat. TryAdd keeps the earliest row, which the message then points
            // to.
            var first = new Dictionary<object, Row>();
            foreach (var row in Rows)
                if (row.Values[i] is var value and not DBNull && !first.TryAdd(value, row))
                    report.Error(row.File, row.Line, $"{Columns[i].Name} {value} stands in {Path.GetFileName(first[value].File)}({first[value].Line}) already");
        }
    }
}
