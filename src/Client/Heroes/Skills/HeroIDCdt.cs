using System.Globalization;

namespace GameClient;

/// <summary>One of the two heroes is of a kind.</summary>
public class HeroIDCdt(string heroID, bool isTarget) : IEffectCondition
{
    /// <summary>Digits that stand in the number of the hero; "0" for all heroes.</summary>
    public string Param { get; set; } = heroID;
    public readonly bool isTarget = isTarget;

    public bool Judge(HeroInfo? muderer, HeroInfo? target) =>
        Param == "0" || (isTarget ? target : muderer)?.Data.ID.ToString(CultureInfo.InvariantCulture).Contains(Param) == true;
}
