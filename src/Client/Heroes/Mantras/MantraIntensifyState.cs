namespace GameClient;

public enum MantraIntensifyState
{
    /// <summary>The player doesn't own the hero.</summary>
    Locked,
    AlreadyMaxLevel,
    MatUsedOut,
    MatNotUsed,
    ExpFull,
    NoGem,
    OK,
}
