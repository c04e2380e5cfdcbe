namespace GameClient;

/// <summary>The level of the home's admire-star building.</summary>
public sealed class AdmireStarLevelChecker : TaskChecker
{
    protected override string RequiredFunc => "Home.AdmireStar";
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.AdmireStar_LevelUp];

    // TODO(home): the Level of Client.Home.Info's AdmireStar; 0 without a family building or an admire-star building
    public override int TaskProgress => 0;
}
