using System.Text.Json;
using System.Text.Json.Nodes;

namespace ContentBuilder.Tables;

/// <summary>
/// Enemies and rewards of stages are tables of their own, so that each cell can be checked. The game reads them as JSON from a
/// cell of their stage.
/// </summary>
sealed class StageCells(List<Table> tables, Report report)
{
    delegate JsonNode Writer(Table table, IEnumerable<Row> rows);

    /// <summary>Adds the cells to the stages and takes the tables of the enemies and rewards away.</summary>
    public void Write()
    {
        Write("Campaign", "LevelData", "CampaignEnemy", Waves);
        Write("Campaign", "DropItems", "CampaignDrop", (table, rows) => Objects(table, rows, 1));
        Write("Trial", "LevelData", "TrialEnemy", Waves);
        Write("Trial", "Rewards", "TrialReward", Boxes);
        Write("WorldBoss", "LevelData", "WorldBossEnemy", Waves);
    }

    void Write(string stages, string column, string source, Writer write)
    {
        if (tables.Find(table => table.Name == stages) is not { } target || tables.Find(table => table.Name == source) is not { } table)
            return;
        tables.Remove(table);
        var rows = table.Rows.ToLookup(row => row.Values[0]);
        target.Add(new(column, "text", Optional: false, Unique: false, Table: null, Key: null), stage =>
        {
            var own = rows[stage.Values[0]];
            if (!own.Any())
                report.Error(stage.File, stage.Line, $"{source} has no row for {stage.Values[0]}");
            return write(table, own).ToJsonString();
        });
    }

    static JsonObject Waves(Table table, IEnumerable<Row> rows) => new()
    {
        ["EnemyGroups"] = new JsonArray([.. rows.GroupBy(row => row.Values[1]).Select(wave => new JsonObject { ["Enemys"] = Objects(table, wave, 2) })]),
    };

    static JsonArray Boxes(Table table, IEnumerable<Row> rows) =>
        [.. rows.GroupBy(row => row.Values[1]).Select(box => new JsonObject { ["WaveCount"] = (long)box.Key, ["Rewards"] = Objects(table, box, 2) })];

    /// <summary>Leaves out empty cells, and the columns before the first one that belongs to the objects.</summary>
    static JsonArray Objects(Table table, IEnumerable<Row> rows, int first)
    {
        var list = new JsonArray();
        foreach (var row in rows)
        {
            var json = new JsonObject();
            for (var i = first; i < row.Values.Length; i++)
                if (row.Values[i] is var value and not DBNull)
                    json[table.Columns[i].Name] = table.Columns[i].Type == "bool" ? value is 1L : JsonSerializer.SerializeToNode(value);
            list.Add(json);
        }
        return list;
    }
}
