/*
 * Takes level and rank from the task parameter, then compares them with the first two arguments of
 * each Hero_UpgradeMeridianLevel event.
 */
namespace GameClient;

/// <summary>Counts the meridian stones placed at the "level|rank" in the parameter.</summary>
public sealed class HeroUpgradeMeridianChecker() : CountingChecker(EventEnum.Hero_UpgradeMeridianLevel)
{
    int level;
    int rank;

    protected override string RequiredFunc => "Hero.UpgradeMeridian";
    /// <summary>
    /// Both numbers are in the key, so each pair has its own counter: level 3 and rank 2 use
    /// HeroUpgradeMeridian_3_2.
    /// </summary>
    protected override string StatKey => $"HeroUpgradeMeridian_{level}_{rank}";

    public override void SetTaskParam(string? paramStr)
    {
        var numbers = Numbers(paramStr, 2);
        level = numbers[0];
        rank = numbers[1];
    }

    protected override int Amount(EventEnum eventType, object[] args) =>
        args is [int placedLevel, int placedRank, ..] && placedLevel == level && placedRank == rank ? 1 : 0;
}
