namespace GameClient;

/// <summary>The outcome of redeeming a gift code.</summary>
public enum RewardCodeState
{
    Success = 0,
    NotExist = 1,
    UsedOut = 2,
    AlreadyUsed = 3,
    Limited = 4,
}
