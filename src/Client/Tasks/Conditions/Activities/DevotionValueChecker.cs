namespace GameClient;

public sealed class DevotionValueChecker : TaskChecker
{
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Activity_Devotion];

    // TODO(activities): ModDevotionValue.PlayerDevotionValue
    public override int TaskProgress => 0;
}
