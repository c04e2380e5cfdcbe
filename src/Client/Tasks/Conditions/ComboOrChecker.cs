namespace GameClient;

/// <summary>Met once one of its conditions is.</summary>
public sealed class ComboOrChecker : ComboChecker
{
    public override int TaskProgress => CheckerList.Exists(checker => checker.Completed) ? 1 : 0;
}
