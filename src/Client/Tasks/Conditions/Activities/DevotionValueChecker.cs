namespace GameClient;

public sealed class DevotionValueChecker : TaskChecker
{
    public override IReadOnlyList<EventEnum> EventEnums => [EventEnum.Activity_Devotion];

    public override int TaskProgress => Client.DevotionValue.PlayerDevotionValue;
}
