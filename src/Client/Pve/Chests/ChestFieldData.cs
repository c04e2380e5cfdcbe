/*
 * Reads a chest field's row and joins its two requirement slots in one or-checker. Unlocked asks
 * that checker at each call, so nothing has to be refreshed here when the player's progress
 * changes.
 */
namespace GameClient;

/// <summary>A chest field's row of the table. Either of its two conditions unlocks it.</summary>
public class ChestFieldData
{
    public readonly int ID;
    public readonly int Index;
    public readonly ComboChecker Checker = TaskChecker.CreateChecker<ComboOrChecker>("", 1, NormalTaskStat.Create());

    /// <summary>Tells how the field is unlocked.</summary>
    public readonly string Description;

    public ChestFieldData(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        Index = reader.GetValue<int>("FieldIndex");
        Checker.Add(ReadCondition(reader, 1));
        Checker.Add(ReadCondition(reader, 2));
        Description = reader.GetValue<string>("Description");
    }

    public bool Unlocked => Checker.Completed;
    /// <summary>
    /// Tells that a VIP level is one of the conditions, whether or not it is met.
    /// </summary>
    public bool IsVIPFunc => Checker.CheckerList.Exists(checker => checker is VIPLevelChecker);

    static TaskChecker ReadCondition(SqliteDataReader reader, int slot)
    {
        // A slot without a type still adds a checker, the default one.
        if (reader.GetNullableString($"RequireType_{slot}") is not { } type)
            return TaskChecker.CreateDefaultChecker();
        // The slot's number completes the column names: slot 2 reads RequireType_2, RequireParam_2
        // and RequireGoal_2.
        var parameter = reader.GetValue<string>($"RequireParam_{slot}");
        return TaskChecker.CreateChecker(type, parameter, reader.GetValue<int>($"RequireGoal_{slot}"), NormalTaskStat.Create());
    }
}
