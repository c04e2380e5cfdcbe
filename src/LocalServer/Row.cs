using System.Globalization;
using Server.Game;

namespace Server;

/// <summary>One row of a config table. Empty cells read as 0 and as the empty text.</summary>
sealed class Row(Dictionary<string, int> columns, object[] cells)
{
    /// <summary>The cell in the first column.</summary>
    public string Key => Text(0);
    public int ID => Int("ID");

    public bool Has(string column) => columns.TryGetValue(column, out var i) && cells[i] is not DBNull;
    public string Text(string column) => Text(columns[column]);
    public double Number(string column) => cells[columns[column]] switch
    {
        long whole => whole,
        double number => number,
        string text when double.TryParse(text, CultureInfo.InvariantCulture, out var number) => number,
        _ => 0,
    };
    public int Int(string column) => (int)Number(column);
    public long Long(string column) => (long)Number(column);
    public bool Is(string column) => Text(column) is "1" or "true" or "True";

    /// <summary>The pairs of the columns <c>Reward1_ID</c>, <c>Reward1_Amount</c>, <c>Reward2_ID</c> … that are filled.</summary>
    public List<Pair> Pairs(string name = "Reward")
    {
        var pairs = new List<Pair>();
        for (var i = 1; columns.ContainsKey($"{name}{i}_ID"); i++)
            if (Int($"{name}{i}_ID") is > 0 and var item)
                pairs.Add(new(item, Long($"{name}{i}_Amount")));
        return pairs;
    }

    string Text(int column) => Convert.ToString(cells[column], CultureInfo.InvariantCulture) ?? "";
}
