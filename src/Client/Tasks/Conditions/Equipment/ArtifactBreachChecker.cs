namespace GameClient;

/// <summary>Counts failed breaches when the parameter is 0, otherwise successful ones.</summary>
public sealed class ArtifactBreachChecker() : CountingChecker(EventEnum.Artifact_Breach)
{
    bool success;

    protected override string StatKey => $"ArtifactBreach_{success}";

    public override void SetTaskParam(string? paramStr) => success = Numbers(paramStr, 1)[0] != 0;

    protected override int Amount(EventEnum eventType, object[] args) =>
        args is [_, _, bool breached, ..] && breached == success ? 1 : 0;
}
