/*
 * Narrows TrialChecker's count to a single trial ID.
 */
namespace GameClient;

/// <summary>Counts the trial stage in the parameter.</summary>
public sealed class TrialsEnterChecker : TrialChecker
{
    int mapID;

    /// <summary>
    /// The ID in the key keeps the counts of different stages apart.
    /// </summary>
    protected override string StatKey => $"TrialsEnter_{mapID}";

    public override void SetTaskParam(string? paramStr) => mapID = Numbers(paramStr, 1)[0];

    protected override bool Counts(int trialID, int trialType) => trialID == mapID;
}
