using System.Collections;

namespace Server;

/// <summary>One config table's rows in their order.</summary>
sealed class Table(List<Row> rows) : IReadOnlyList<Row>
{
    readonly Lazy<Dictionary<string, Row>> byKey = new(() =>
    {
        var found = new Dictionary<string, Row>();
        foreach (var row in rows)
            found.TryAdd(row.Key, row);
        return found;
    });

    public int Count => rows.Count;
    public Row this[int index] => rows[index];

    /// <summary>The first row with this value in the first column.</summary>
    public Row? Find(string key) => byKey.Value.GetValueOrDefault(key);
    public Row? Find(long key) => Find(key.ToString());

    public IEnumerator<Row> GetEnumerator() => rows.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
