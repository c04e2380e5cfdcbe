namespace GameClient;

/// <summary>A suit improves one skill of a hero who wears enough of its pieces.</summary>
public class EquipSuitData(SqliteDataReader reader)
{
    public readonly int ID = reader.GetValue<int>("ID");
    public readonly SkillData? Skill = Client.Skill[reader.GetValue<int>("Skill")];

    /// <summary>The id of a <see cref="BaseHeroData"/>.</summary>
    public readonly int HeroID = reader.GetValue<int>("HeroID");
    public readonly string Name = reader.GetValue<string>("Name");
    public readonly string Description = reader.GetValue<string>("Description");
    public readonly int NeedCount = reader.GetValue<int>("NeedCount");
    public readonly int ExtraLevel = reader.OptValue("ExtraLevel", 0);
    public readonly int CDTime = reader.OptValue("CDTime", 0);
    public readonly float Earnings = reader.OptValue("Earnings", 0f);

    /// <summary>Six entries, each null or "value|growth per level", added to the skill's effect parameters.</summary>
    public readonly List<string?> EffectParams = [.. Enumerable.Range(1, 6).Select(i => reader.GetNullableString($"EffectParam{i}"))];
}
