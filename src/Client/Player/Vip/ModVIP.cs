namespace GameClient;

/// <summary>The VIP levels and what they allow.</summary>
public class ModVIP : ClientModule
{
    /// <summary>Keyed by level, from 0 without gaps.</summary>
    public readonly SortedList<int, VIPLevelData> VIPList = [];

    public int MaxLevel => VIPList.Count - 1;

    /// <summary>Returns the next level that gives more of something than the player's own, or null.</summary>
    public int? NextWithMore(Func<VIPLevelData, int> gift)
    {
        var now = gift(Client.Me.VIPLevel.Data);
        foreach (var (level, data) in VIPList)
            if (level > Client.Me.VIPLevel && gift(data) > now)
                return level;
        return null;
    }

    public override void InitData(DbAccess db) => db.Read("VIP", VIPList, row => new(row), "VipLevel");
}
