namespace GameClient;

/// <summary>Met in a guild, and from then on also after leaving it.</summary>
public sealed class JoinGuildChecker : TaskChecker
{
    const string Key = "JoinGuild";

    protected override string RequiredFunc => "Guild";

    // Entering a guild ends with loading it, so that event completes the task without waiting for somebody else's request.
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Guild_OnRequest, EventEnum.Guild_OnInitInfo];

    public override int TaskProgress
    {
        get
        {
            if (Client.Me.Guild == null)
                return GetStat<int>(Key);
            if (GetStat<int>(Key) < 1)
                SetStat(Key, 1);
            return 1;
        }
    }

    public override void OnEvent(EventEnum eventType, object[] args)
    {
        if (eventType == EventEnum.Guild_OnRequest)
            SetStat(Key, TaskProgress + 1);
        Check();
    }
}
