/*
 * Reads one grade from the reader's current row into read-only fields, and lets the grade stand in
 * for its number.
 */
namespace GameClient;

/// <summary>A grade of heroes, for scripts.</summary>
public class HeroGradeData(SqliteDataReader reader)
{
    public readonly int Grade = reader.GetValue<int>("Grade");
    /// <summary>
    /// Looked up while the row is read, so the items must be loaded before the grades.
    /// </summary>
    public readonly ItemData? BreakItem = Client.Item[reader.GetValue<int>("BreakItem")];
    public readonly int GoldCost = reader.GetValue<int>("GoldCost");
    public readonly string? Name = reader.GetNullableString("Name");
    public readonly int MaxRank = reader.GetValue<int>("MaxRank");
    public readonly ItemAmount FuseItem = new(reader.GetValue<int>("FuseItem"), reader.GetValue<int>("FuseItemAmount"));
    public readonly int FuseNeedExp = reader.GetValue<int>("FuseNeedExp");
    public readonly int ExtraSoul = reader.GetValue<int>("ExtraSoul");
    /// <summary>
    /// A database NULL stays null in this and the next two fields, distinct from 0.
    /// </summary>
    public readonly int? FusionStone = reader.GetNullable<int>("FusionStone");
    public readonly int? MinNum = reader.GetNullable<int>("MinNum");
    public readonly int? MaxNum = reader.GetNullable<int>("MaxNum");

    /// <summary>
    /// Converting a null grade throws, because the number is read from the object.
    /// </summary>
    public static implicit operator int(HeroGradeData data) => data.Grade;
    public override string ToString() => Grade.ToString();
}
