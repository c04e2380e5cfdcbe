namespace GameClient;

public enum MantraBuffUpgradeState
{
    /// <summary>The player doesn't own the hero.</summary>
    Locked,
    AlreadyMaxLevel,
    NeedMantraLevel,
    LessSoulStone,
    OK,
}
