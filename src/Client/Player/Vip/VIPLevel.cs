namespace GameClient;

/// <summary>The VIP level. Its experience is the total of gems bought with money.</summary>
public class VIPLevel(int level, int paidGem) : LevelModel(level, paidGem)
{
    public override int MinLevel => 0;
    public override int MaxLevel => Client.VIP.MaxLevel;
    public override int GetExpByLevel(int level) => level == MaxLevel ? 0 : Client.VIP.VIPList[level].PaidGem;

    /// <summary>Gems that are bought at the highest level still count, for instance in the tasks that ask for a total.</summary>
    protected override int HighestExp(int floor) => int.MaxValue;

    public VIPLevelData Data => Client.VIP.VIPList[Level];
    public int PaidGem => Exp;

    /// <summary>The total of paid gems needed for the next level.</summary>
    public int NextLevelPaidGem => NextLevelExp;
}
