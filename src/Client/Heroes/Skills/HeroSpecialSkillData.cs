/*
 * Reads one grade of the special skill from a database row: its looks, its attribute bonuses and
 * the price of leaving it. HeroSpecialSkillInfo therefore takes items and skill levels from the
 * current grade's row, and uses the next row to learn whether a higher grade exists.
 */
namespace GameClient;

/// <summary>A grade of a hero's special skill and the cost of the next one.</summary>
public class HeroSpecialSkillData
{
    public readonly int Grade;
    public readonly string Name;
    public readonly SpriteData Icon;
    public readonly string Describe;
    public readonly PrimaryAttr BaseAttr, PercentAttr;
    public readonly ExtraBuff BaseBuff, PercentBuff;
    public readonly List<ItemAmount> NeedItems = [];

    /// <summary>The required level of each of the hero's skills, by index.</summary>
    public readonly Dictionary<int, int> NeedSkillLevel = [];

    public HeroSpecialSkillData(SqliteDataReader reader)
    {
        Grade = reader.GetValue<int>("Grade");
        Name = reader.GetValue<string>("Name");
        Icon = Client.Icon[reader.GetNullable<int>("Icon")];
        // Each column holds either a flat or a percent bonus, so at least one of the two targets
        // becomes 0.
        ParseValue(reader, "Life", ['|'], out BaseAttr.Life, out PercentAttr.Life);
        ParseValue(reader, "Attack", ['|'], out BaseAttr.Attack, out PercentAttr.Attack);
        ParseValue(reader, "Armor", ['|'], out BaseAttr.Armor, out PercentAttr.Armor);
        ParseValue(reader, "AttackRate", ['|'], out BaseAttr.AttackRate, out PercentAttr.AttackRate);
        ParseValue(reader, "MoveSpeed", ['|'], out BaseAttr.MoveSpeed, out PercentAttr.MoveSpeed);
        Describe = reader.GetNullableString("Describe") ?? "";
        for (var i = 1; i <= 2; i++)
        {
            var (item, amount) = (reader.GetValue<int>($"Item{i}_ID"), reader.GetValue<int>($"Item{i}_Amount"));
            // An amount of 0 marks an unused slot, so NeedItems may hold two items, one or none.
            if (amount > 0)
                NeedItems.Add(new(item, amount));
        }
        // Skill1_Level is stored under key 0, to match the Index of the hero's skills.
        for (var i = 0; i < 3; i++)
            NeedSkillLevel.Add(i, reader.GetValue<int>($"Skill{i + 1}_Level"));
    }

    /// <summary>Reads "8|0" as the flat value 8 and "2|1" as 2 percent. Anything else gives 0.</summary>
    public static void ParseValue(SqliteDataReader reader, string columnName, char[] separators, out float flat, out float percent)
    {
        (flat, percent) = (0, 0);
        // An empty column or a text without exactly one separator, such as "8", ends here with
        // both results 0.
        if (reader.GetNullableString(columnName)?.Split(separators) is not [var text, var kind])
            return;
        var value = Columns.Decimal(text);
        // The second part chooses the target, and a kind other than 0 or 1 drops the value.
        switch (Columns.Whole(kind))
        {
            case 0:
                flat = value;
                break;
            case 1:
                percent = value;
                break;
        }
    }
}
