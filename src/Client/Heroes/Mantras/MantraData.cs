/*
 * Reads one mantra from a table row and looks up its buffs at once, so the skills must be loaded
 * before.
 */
namespace GameClient;

public class MantraData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly string Name = reader.GetValue<string>("Name");
    public readonly string Description = reader.GetValue<string>("Description");

    /// <summary>
    /// Empty parts are dropped and the order is kept: "12||7|" gives skills 12 and 7.
    /// </summary>
    public readonly List<SkillData> Buffs =
        [.. reader.GetValue<string>("Buffs").Split('|', StringSplitOptions.RemoveEmptyEntries).Select(id => Client.Skill[Columns.Whole(id)]!)];
}
