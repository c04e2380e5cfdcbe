namespace GameClient;

/// <summary>The player's own devotion. Its rewards come by letter, so nothing waits to be claimed.</summary>
public sealed class DevotionValueChecker : TaskChecker, INotShowInTaskList
{
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Activity_Devotion];

    public override int TaskProgress => Client.DevotionValue.PlayerDevotionValue;
}
