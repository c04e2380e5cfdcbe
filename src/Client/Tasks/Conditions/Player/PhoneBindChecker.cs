namespace GameClient;

/// <summary>Counts as done once from the start.</summary>
public sealed class PhoneBindChecker : TaskChecker
{
    public override int TaskProgress => 1;
}
