/*
 * Pins progress at 0 and the goal at 1, so progress stays short.
 */
namespace GameClient;

/// <summary>Never met.</summary>
public sealed class NotOpenChecker : TaskChecker
{
    public override int TaskProgress => 0;
    public override int TaskGoal => 1;
}
