namespace GameClient;

/// <summary>The rank among those who pay: its experience is the gems that were ever paid for.</summary>
public class VIPLevel(int level, int paidGem) : LevelModel(level, paidGem)
{
    public override int MinLevel => 0;
    public override int MaxLevel => Client.VIP.MaxLevel;
    public override int GetExpByLevel(int level) => level == MaxLevel ? 0 : Client.VIP.VIPList[level].PaidGem;

    /// <summary>What this level allows.</summary>
    public VIPLevelData Data => Client.VIP.VIPList[Level];
    public int PaidGem => Exp;

    /// <summary>The gems in total that lift the player to the next level.</summary>
    public int NextLevelPaidGem => NextLevelExp;
}
