namespace GameClient;

/// <summary>The days that are left on one of the player's cards.</summary>
public abstract class CardChecker(EventEnum changed) : TaskChecker, ICardChecker
{
    protected abstract SpecialCard Card { get; }

    public override IReadOnlyList<EventEnum> EventEnums => [changed];
    public override int TaskProgress => Card.RemainDays;

    /// <summary>Today is not counted among the days left.</summary>
    public override string ProgressStr => TaskProgress == 0 ? "未购买" : $"剩余{TaskProgress - 1}天";
}
