/*
 * Holds one database row of additions for a skill at a given rating, read once on construction.
 */
namespace GameClient;

/// <summary>What a grade of a hero's skill adds to it.</summary>
public class HeroSkillBuffData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly int Rating = reader.GetValue<int>("Rating");
    public readonly SkillData? Skill = Client.Skill[reader.GetValue<int>("Skill")];
    public readonly string Description = reader.GetNullableString("Description") ?? "";
    public readonly float CDTime = reader.OptValue("CDTime", 0f);
    public readonly float AttackEarnings = reader.OptValue("AttackEarnings", 0f);
    /// <summary>
    /// The columns count from 1 but the list from 0, so EffectParam1 is at index 0 and EffectParam6
    /// at index 5.
    /// </summary>
    public readonly List<float?> EffectParams = [.. Enumerable.Range(1, 6).Select(i => reader.OptValue($"EffectParam{i}", 0f))];
}
