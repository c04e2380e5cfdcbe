/*
 * Adds 1 if the event's first argument is true and its second matches the operation type set by
 * SetTaskParam; each type has its own counter.
 */
namespace GameClient;

/// <summary>Counts the won mine fights whose <see cref="MineOperationType"/> is the parameter.</summary>
public sealed class MineAttackChecker() : CountingChecker(EventEnum.Game_Mine_End)
{
    int operationType;

    protected override string RequiredFunc => "Mine";
    protected override string StatKey => $"MineAttack_{operationType}";

    public override void SetTaskParam(string? paramStr) => operationType = Numbers(paramStr, 1)[0];

    /// <summary>
    /// The operation may arrive boxed as the enum or as an int. The cast unboxes both, which
    /// requires the enum's underlying type to stay int.
    /// </summary>
    protected override int Amount(EventEnum eventType, object[] args) =>
        args is [true, (MineOperationType or int) and var operation, ..] && (int)operation == operationType ? 1 : 0;
}
