namespace GameClient;

public class OfficerData(SqliteDataReader reader)
{
    public readonly int Level = reader.GetValue<int>("Level");
    public readonly string Name = reader.GetValue<string>("Name");

    /// <summary>The honour needed for promotion to this rank.</summary>
    public readonly int Honour = reader.GetValue<int>("Honour");

    /// <summary>The gold that the player must hold for the promotion.</summary>
    public readonly int Cost = reader.GetValue<int>("Gold");

    /// <summary>The daily salary. Judging starts from this amount and never falls below it.</summary>
    public readonly int Salary = reader.GetValue<int>("Salary");

    /// <summary>The change for a right and for a wrong judgement.</summary>
    public readonly int Increase = reader.GetValue<int>("Increase"), Decrease = reader.GetValue<int>("Decrease");

    public readonly string ColoredName = $"<color={reader.GetValue<string>("Color")}>{reader.GetValue<string>("Name")}</color>";
    public readonly List<BuffInfo> Buffs = BuffPairs.Read(reader.GetNullableString("Buff"));
}
