namespace GameClient;

/// <summary>Met once all of its conditions are.</summary>
public sealed class ComboAndChecker : ComboChecker
{
    public override int TaskProgress => CheckerList.TrueForAll(checker => checker.Completed) ? 1 : 0;
}
