namespace GameClient;

/// <summary>The number of the player's duty: a goal of 5 is met by an elder and above.</summary>
public sealed class GuildPositionChecker : TaskChecker
{
    protected override string RequiredFunc => "Guild";
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Guild_OnDutyChange, EventEnum.Guild_OnInitInfo];
    public override int TaskProgress => (int)(Client.Me.Guild?.MyDuty ?? GuildDuty.None);
}
