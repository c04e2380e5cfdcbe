namespace Game;

/// <summary>The numbers of the boss's bar. They are worked out at each read, so the bar moves before the server confirms a hit.</summary>
public class FakeWorldBossDamageInfo
{
    readonly GameModeFakeWorldBoss mode = GameModeFakeWorldBoss.Ins!;
    readonly long _floorUpDamage;
    int lastFloor;

    /// <param name="totalDamage">Not kept; the field holds the total.</param>
    public FakeWorldBossDamageInfo(long floorUpDamage, long totalDamage)
    {
        _floorUpDamage = floorUpDamage;
        lastFloor = Floor;
    }

    /// <summary>The server's total and the own damage that it has not confirmed yet.</summary>
    public long Damage => mode.worldBossInfo.TotalDamage + mode.MinePlayer!.DamageOnClient + mode.MinePlayer.DamageOnBuffer;

    public int Floor => (int)(Damage / _floorUpDamage + 1);

    /// <summary>The share of the current floor that is left.</summary>
    public float T => (float)((double)(_floorUpNeedDamage - Damage) / _floorUpDamage);

    public long MinePlayerDamage => mode.MinePlayer!.TotalDamage();

    long _floorUpNeedDamage => Floor * _floorUpDamage;

    /// <summary>Returns whether the boss has come to another floor.</summary>
    public bool OnDamgeChange()
    {
        if (Floor == lastFloor)
            return false;
        Client.EventMgr.SendEvent(EventEnum.Game_WorldBoss_FloorChanged, lastFloor, Floor);
        lastFloor = Floor;
        return true;
    }
}
