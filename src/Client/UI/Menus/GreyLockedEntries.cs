namespace GameUI;

/// <summary>Shows the entries below it whose function is locked in grey. A press on them still tells when they open.</summary>
public sealed class GreyLockedEntries : Component, IUpToDate
{
    protected override void OnEnabled() => Show();
    void IUpToDate.ShowChanges() => Show();

    void Show()
    {
        foreach (var entry in Object.GetAllBelow<FunctionName>())
            PlaxoGrey.SetGrey(entry, entry.GetSystemFunc() is { Unlocked: false });
    }
}
