/*
 * Accepts whatever trial TrialChecker passes on, regardless of ID or type.
 */
namespace GameClient;

public sealed class PlayTrialChecker : TrialChecker
{
    protected override bool Counts(int trialID, int trialType) => true;
}
