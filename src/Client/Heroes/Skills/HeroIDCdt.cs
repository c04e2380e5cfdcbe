namespace GameClient;

/// <summary>Tests whether the user or the target is of a hero kind.</summary>
public class HeroIDCdt(string heroID, bool isTarget) : IEffectCondition
{
    /// <summary>Digits that the hero's id must contain; "0" matches all heroes.</summary>
    public string Param { get; set; } = heroID;
    public readonly bool isTarget = isTarget;

    public bool Judge(HeroInfo? muderer, HeroInfo? target) =>
        Param == "0" || (isTarget ? target : muderer)?.Data.ID.ToString().Contains(Param) == true;
}
