/*
 * Reads one effect row and decides whether it applies between two heroes. The constructor turns
 * the condition words into objects with a common Judge method. A derived class such as
 * SkillLvlEffect calls IsInForce before it applies Effect and Paraml.
 */
namespace GameClient;

/// <summary>An effect that applies only between certain heroes.</summary>
public class SpecialEffect
{
    public readonly int ID;

    /// <summary>All of them must hold.</summary>
    public readonly List<IEffectCondition> conditions = [];
    public readonly string Effect;
    public readonly float Paraml;
    public readonly string Describe;
    public SpecialEffectType Type { get; set; }

    public SpecialEffect(SqliteDataReader reader)
    {
        ID = reader.GetValue<int>("ID");
        var words = reader.GetValue<string>("Condition").Split('|');
        var parameters = reader.GetValue<string>("CParam").Split('|');
        // Words and parameters pair up by position: "TargetHeroID|MurderHeroCareer" with "7|2"
        // gives the second condition 2. An unknown word adds no condition but still takes up its
        // place.
        for (var i = 0; i < words.Length; i++)
            if (Condition(words[i], i, parameters) is { } condition)
                conditions.Add(condition);
        Effect = reader.GetValue<string>("Effect");
        // A null EParam counts as 0.
        Paraml = Columns.Decimal(reader.GetNullableString("EParam") ?? "0");
        Type = (SpecialEffectType)reader.GetValue<int>("SpeEffType");
        Describe = reader.GetValue<string>("Describe");
    }

    static IEffectCondition? Condition(string word, int place, string[] parameters) => word switch
    {
        "TargetHeroID" => new HeroIDCdt(parameters[place], true),
        "MurderHeroID" => new HeroIDCdt(parameters[place], false),
        "TargetHeroCareer" => new HeroCareerCdt(Columns.Whole(parameters[place]), true),
        "MurderHeroCareer" => new HeroCareerCdt(Columns.Whole(parameters[place]), false),
        _ => null,
    };

    /// <summary>
    /// Stops at the first condition that fails; with an empty list the effect is in force for any
    /// pair.
    /// </summary>
    protected bool IsInForce(HeroInfo? muderer, HeroInfo? target)
    {
        foreach (var condition in conditions)
            if (!condition.Judge(muderer, target))
                return false;
        return true;
    }
}
