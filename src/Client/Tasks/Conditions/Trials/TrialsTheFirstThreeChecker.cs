namespace GameClient;

/// <summary>Counts the trials for supplies.</summary>
public sealed class TrialsTheFirstThreeChecker : TrialChecker
{
    const int Supply = 1;

    protected override bool Counts(int trialID, int trialType) => trialType == Supply;
}
