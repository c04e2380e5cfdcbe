namespace Tests.Battle.Skills;

/// <summary>When a skill acts, and under which conditions its effect is promised.</summary>
/// <param name="LowLife">The share of life in per cent below which it acts.</param>
/// <param name="After">The seconds from the start of the fight before which it doesn't act.</param>
/// <param name="Chance">The chance in per cent with which the effect comes; null for a certain one.</param>
/// <param name="Casts">How often the skill is cast.</param>
/// <param name="Given">Prepares the fight.</param>
sealed record Moment(Occasion Occasion, float LowLife = 0, float After = 0, float? Chance = null, int Casts = 1, bool InArena = false, Action<SkillPlay>? Given = null);

enum Occasion
{
    Cast,

    /// <summary>As long as the user lives.</summary>
    Always,

    /// <summary>When the user begins a swing, and when the swing hits.</summary>
    Attack, Swing,

    /// <summary>When somebody hits the user, hits him critically or misses him.</summary>
    Hurt, CriticalHurt, Dodge,

    LowLife, DeadlyHurt, Death,
}
