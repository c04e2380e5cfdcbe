/*
 * Holds one row of the rating table, read at construction. HeroRating picks rows by rating: the
 * present row supplies the prices for rising, the next row the bonuses to come.
 */
namespace GameClient;

/// <summary>The bonuses of a rating and the cost of the next one.</summary>
public class HeroRatingData(SqliteDataReader reader)
{
    public readonly int GoldCost = reader.GetValue<int>("GoldCost");
    public readonly int BreakCost = reader.GetValue<int>("BreakCost");
    public readonly int Exp = reader.GetValue<int>("Exp");
    public readonly float Life = reader.GetValue<float>("Life");
    public readonly float Attack = reader.GetValue<float>("Attack");
    public readonly float Armor = reader.GetValue<float>("Armor");
    public readonly int Probability = reader.GetValue<int>("Probability");
    public readonly int LoseExp = reader.GetValue<int>("LoseExp");
    public readonly string? Name = reader.GetNullableString("Name");

    /// <summary>
    /// Built anew on each read, so setting a field on the result leaves the row unchanged.
    /// </summary>
    public PrimaryAttr Attr => new() { Life = Life, Attack = Attack, Armor = Armor };
}
