/*
 * Reads the tables of an SQLite database into memory at the first lookup and answers from there
 * afterwards. The indexer starts that load through a Lazy, and Misc, MiscText, ItemOf and
 * OpeningLevel reach their rows through the indexer. A missing table or Misc key throws, while
 * ItemOf returns 0 for a kind without an item.
 */
using System.Collections.Frozen;
using Microsoft.Data.Sqlite;
using Server.Game;

namespace Server;

/// <summary>The game's config tables, the same that the client reads.</summary>
sealed class Tables(ContentFiles content)
{
    /// <summary>
    /// A failed load is kept too: the Lazy rethrows its exception at each later lookup and doesn't
    /// read again.
    /// </summary>
    readonly Lazy<FrozenDictionary<string, Table>> tables = new(() => Read(content));
    readonly Dictionary<ItemKind, int> firstOfKind = [];

    public ContentFiles Content { get; } = content;

    public Table this[string name] => tables.Value.TryGetValue(name, out var table) ? table : throw new KeyNotFoundException($"There is no table {name}");

    /// <summary>A tuning value.</summary>
    public double Misc(string key) => MiscRow(key).Number("Value");

    public string MiscText(string key) => MiscRow(key).Text("Value");

    /// <summary>Returns the first item of a kind. Each currency has exactly one item.</summary>
    public int ItemOf(ItemKind kind)
    {
        // Filled at the first call. TryAdd keeps the earliest row of a kind, so the row order
        // decides.
        if (firstOfKind.Count == 0)
            foreach (var row in this["Item"])
                firstOfKind.TryAdd((ItemKind)row.Int("ItemType"), row.Int("ID"));
        return firstOfKind.GetValueOrDefault(kind);
    }

    /// <summary>The player level at which a function opens, for the functions that open by level.</summary>
    public int OpeningLevel(string function) => this["SystemFunc"].Find(function)!.Int("RequireGoal_1");

    Row MiscRow(string key) => this["Misc"].Find(key) ?? throw new KeyNotFoundException($"The table Misc has no key {key}");

    static FrozenDictionary<string, Table> Read(ContentFiles content)
    {
        SQLitePCL.Batteries_V2.Init();
        using var connection = new SqliteConnection(new SqliteConnectionStringBuilder
        {
            DataSource = content.Tables, Password = content.TablesPassword, Mode = SqliteOpenMode.ReadOnly, Pooling = false,
        }.ToString());
        connection.Open();
        using var command = connection.CreateCommand();
        command.CommandText = "select name from sqlite_master where type = 'table'";
        var names = new List<string>();
        // This reader must be closed before the command can take its next text, so the names are
        // collected first.
        using (var reader = command.ExecuteReader())
            while (reader.Read())
                names.Add(reader.GetString(0));

        var tables = new Dictionary<string, Table>();
        foreach (var name in names)
        {
            // The order matters, since Table.Find and ItemOf take the first match.
            command.CommandText = $"select * from \"{name}\" order by rowid";
            using var reader = command.ExecuteReader();
            var columns = Enumerable.Range(0, reader.FieldCount).ToDictionary(reader.GetName, i => i);
            var rows = new List<Row>();
            while (reader.Read())
            {
                // A Row keeps its array, so each needs a new one, while the column map is shared
                // within the table.
                var cells = new object[reader.FieldCount];
                reader.GetValues(cells);
                rows.Add(new(columns, cells));
            }
            tables[name] = new(rows);
        }
        return tables.ToFrozenDictionary();
    }
}
