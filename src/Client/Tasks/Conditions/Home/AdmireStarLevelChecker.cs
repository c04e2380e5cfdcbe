/*
 * Reads the level afresh from the home data instead of keeping a counter; while the info or the
 * building is missing, it is 0.
 */
namespace GameClient;

/// <summary>The level of the home's admire-star building.</summary>
public sealed class AdmireStarLevelChecker : TaskChecker
{
    protected override string RequiredFunc => "Home.AdmireStar";
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.AdmireStar_LevelUp];

    public override int TaskProgress => Client.Home.Info?.AdmireStar?.Level ?? 0;
}
