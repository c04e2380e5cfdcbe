/*
 * Reads all tables, checks them against each other and stores them in one SQLite file. Run groups
 * the CSV files into tables, tests references, lets StageCells fold enemies and rewards into their
 * stages, and writes the database only if the report holds no errors. The order matters, because
 * StageCells removes tables whose references have to be checked before.
 */
using Microsoft.Data.Sqlite;

namespace ContentBuilder.Tables;

/// <summary>Checks the tables and writes them into the database that the game reads.</summary>
sealed class TableStep : IBuildStep
{
    public string Name => "tables";

    public IEnumerable<string> Inputs => ["tables", "../.keys/SQLitePassword.txt"];

    public void Run(string content, string output, Report report)
    {
        // The part before the first dot names the table, so Icon.csv and Icon.heroes.csv become
        // one. Tables are read in parallel, and sorting afterwards makes their order the same in
        // each run.
        var tables = Directory.EnumerateFiles(Path.Combine(content, "tables"), "*.csv")
            .GroupBy(file => Path.GetFileName(file).Split('.')[0]).AsParallel()
            .Select(files => Table.Read(files.Key, files, report)).OrderBy(table => table.Name, StringComparer.Ordinal).ToList();
        CheckReferences(tables, report);
        new StageCells(tables, report).Write();
        if (report.Errors.Count == 0)
            Write(tables, Path.Combine(output, "Tables.db"), File.ReadAllText(Path.Combine(content, "../.keys/SQLitePassword.txt")));
    }

    static void CheckReferences(List<Table> tables, Report report)
    {
        // Remembers the values of each column referred to, so that it is collected once. A null is
        // remembered too and marks a missing table or column.
        var keys = new Dictionary<(string, string), HashSet<object>?>();
        foreach (var table in tables)
            for (var i = 0; i < table.Columns.Count; i++)
            {
                if (table.Columns[i] is not { Table: { } target, Key: { } key } column)
                    continue;
                if (!keys.TryGetValue((target, key), out var known))
                    keys[(target, key)] = known = Values(tables.Find(other => other.Name == target), key);
                if (known is null)
                {
                    report.Error(table.File, 1, $"{column.Name} refers to {target}.{key}, which does not exist");
                    continue;
                }
                // Values are compared as boxed objects. Column.Value turns int and long cells both
                // into long, so an int column may refer to a long one, but the text "1" does not
                // match the number 1.
                foreach (var row in table.Rows)
                    if (row.Values[i] is not DBNull && !known.Contains(row.Values[i]))
                        report.Error(row.File, row.Line, $"{column.Name}: there is no {target} with {key} {row.Values[i]}");
            }
    }

    static HashSet<object>? Values(Table? table, string column) =>
        table?.Index(column) is >= 0 and var index ? [.. table.Rows.Select(row => row.Values[index])] : null;

    static void Write(List<Table> tables, string file, string password)
    {
        // SQLitePCL needs its native library set up before the first connection opens.
        SQLitePCL.Batteries_V2.Init();
        // Without pooling the file is closed together with the connection, not kept open for
        // reuse.
        var address = new SqliteConnectionStringBuilder { DataSource = file, Password = password, Pooling = false };
        using var database = new SqliteConnection(address.ConnectionString);
        database.Open();
        // One transaction spans all tables; otherwise SQLite would commit each insert by itself,
        // which is far slower. If something throws before the commit, nothing is kept.
        using var transaction = database.BeginTransaction();
        using var command = database.CreateCommand();
        foreach (var table in tables)
        {
            // The command is reused, so the parameters of the table before have to go.
            command.Parameters.Clear();
            command.CommandText = $"create table \"{table.Name}\" ({string.Join(", ", table.Columns.Select(column => $"\"{column.Name}\" {column.Type}"))})";
            command.ExecuteNonQuery();

            // Parameters are made once for each table and only get new values for each row; two
            // columns give "values ($0, $1)".
            var cells = table.Columns.Select((_, i) => command.Parameters.AddWithValue($"${i}", DBNull.Value)).ToArray();
            command.CommandText = $"insert into \"{table.Name}\" values ({string.Join(", ", cells.Select(cell => cell.ParameterName))})";
            foreach (var row in table.Rows)
            {
                for (var i = 0; i < cells.Length; i++)
                    cells[i].Value = row.Values[i];
                command.ExecuteNonQuery();
            }
        }
        transaction.Commit();
    }
}
