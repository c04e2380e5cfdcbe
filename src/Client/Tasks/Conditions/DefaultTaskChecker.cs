/*
 * Progress and goal are both fixed at 1, so no event or parameter matters.
 */
namespace GameClient;

/// <summary>Always met.</summary>
public sealed class DefaultTaskChecker : TaskChecker
{
    public override int TaskProgress => 1;
    public override int TaskGoal => 1;
}
