namespace GameClient;

/// <summary>Stands in for a condition that does not exist: never met.</summary>
public sealed class NullTaskChecker : TaskChecker
{
    public override int TaskProgress => 0;
    public override int TaskGoal => 1;
}
