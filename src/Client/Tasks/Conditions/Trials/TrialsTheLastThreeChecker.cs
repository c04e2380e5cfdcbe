namespace GameClient;

/// <summary>Counts the trials for equipment.</summary>
public sealed class TrialsTheLastThreeChecker : TrialChecker
{
    const int Equipment = 2;

    protected override bool Counts(int trialID, int trialType) => trialType == Equipment;
}
