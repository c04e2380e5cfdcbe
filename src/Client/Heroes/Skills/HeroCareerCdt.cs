namespace GameClient;

/// <summary>Tests whether the user or the target has one of the given careers.</summary>
public class HeroCareerCdt(int heroCrrer, bool isTarget) : IEffectCondition
{
    /// <summary>The bits of <see cref="CareerType"/>; 0 for all heroes.</summary>
    public int Param { get; set; } = heroCrrer;
    public readonly bool isTarget = isTarget;

    public bool Judge(HeroInfo? muderer, HeroInfo? target) =>
        Param == 0 || ((isTarget ? target : muderer)?.Data.Data.Career.ID & Param) is > 0;
}
