namespace GameClient;

/// <summary>Counts trials: one for an entry, and each round of a sweep.</summary>
public abstract class TrialChecker() : CountingChecker(EventEnum.Game_Trial_Enter, EventEnum.Game_Trial_Sweep)
{
    protected override string RequiredFunc => "Trial";

    /// <param name="trialType">1 for supplies, 2 for equipment.</param>
    protected abstract bool Counts(int trialID, int trialType);

    protected override int Amount(EventEnum eventType, object[] args)
    {
        if (args is not [int trialID, (int or Enum) and var trialType, ..] || !Counts(trialID, Convert.ToInt32(trialType)))
            return 0;
        if (eventType == EventEnum.Game_Trial_Enter)
            return 1;
        return args is [_, _, int sweeps, ..] ? sweeps : 0;
    }
}
