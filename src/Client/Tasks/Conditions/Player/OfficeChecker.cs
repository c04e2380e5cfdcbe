/*
 * Reads the level of the current office at each promotion; a player without an office has 0.
 */
namespace GameClient;

public sealed class OfficeChecker : TaskChecker
{
    protected override string RequiredFunc => "Official";

    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Office_Promotion];
    public override int TaskProgress => Client.Officer.GetNowOfficer()?.Level ?? 0;
}
