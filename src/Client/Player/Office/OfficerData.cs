namespace GameClient;

/// <summary>An official rank.</summary>
public class OfficerData(SqliteDataReader reader)
{
    public readonly int Level = reader.GetValue<int>("Level");
    public readonly string Name = reader.GetValue<string>("Name");

    /// <summary>What the promotion to it takes.</summary>
    public readonly int Honour = reader.GetValue<int>("Honour");

    /// <summary>The gold that the player has to hold for it.</summary>
    public readonly int Cost = reader.GetValue<int>("Gold");

    /// <summary>The gold of a day; judging begins with it and never falls below.</summary>
    public readonly int Salary = reader.GetValue<int>("Salary");

    /// <summary>What a right and a wrong judgement change.</summary>
    public readonly int Increase = reader.GetValue<int>("Increase"), Decrease = reader.GetValue<int>("Decrease");

    public readonly string ColoredName = $"<color={reader.GetValue<string>("Color")}>{reader.GetValue<string>("Name")}</color>";
    public readonly List<BuffInfo> Buffs = BuffPairs.Read(reader.GetNullableString("Buff"));
}
