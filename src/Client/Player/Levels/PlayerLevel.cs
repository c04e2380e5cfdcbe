using System.Globalization;

namespace GameClient;

/// <summary>
/// A player's level. It follows from the experience, which for the player of this game grows by itself while the heroes fight on;
/// of other players only the level is known.
/// </summary>
public class PlayerLevel : HookRestoreValue
{
    public PlayerLevel(int level)
    {
        Level = level;
        OnChange += ChangeExp;
        OnRestoreChange += (old, now) => Client.EventMgr.SendEvent(EventEnum.Player_ExpRestore, old, now);
    }

    /// <summary>The old and the new level.</summary>
    public event Action<int, int>? OnLevelChange;

    /// <summary>As last computed.</summary>
    public int Level { get; private set; }

    /// <summary>Computed from the experience.</summary>
    public int NowLevel => Level = GetLevelByExp(NowValue);

    public int MinLevel => 1;
    public int MaxLevel => Client.Player.MaxLevel;
    public override bool CanOverflow => false;
    public override long MaxValue => Client.Player.Levels[MaxLevel].Exp;

    public bool IsMaxLevel => NowLevel >= MaxLevel;

    /// <summary>At the last level, with a full bar.</summary>
    public bool IsMaxExp => IsMaxLevel && NowLevelExp == NowLevelMaxExp;

    /// <summary>How full the bar of this level is.</summary>
    public long NowLevelExp => NowValue - Floor(NowLevel);

    /// <summary>The length of this level's bar; 0 for a last level without one.</summary>
    public long NowLevelMaxExp
    {
        get
        {
            var level = NowLevel;
            var end = GetExpByLevel(level);
            return level > MinLevel && level == MaxLevel && end == 0 ? 0 : end - Floor(level);
        }
    }

    public PlayerLevelData Data => Client.Player.Levels[NowLevel];

    /// <summary>The level that this experience reaches.</summary>
    public int GetLevelByExp(long exp)
    {
        var top = MaxLevel;
        for (var level = MinLevel; level < top; level++)
            if (exp < GetExpByLevel(level))
                return level;
        return Math.Max(top, MinLevel);
    }

    /// <summary>The experience in total at which a level is complete.</summary>
    public long GetExpByLevel(int level)
    {
        if (Client.Player.Levels.TryGetValue(level, out var data))
            return data.Exp;
        Log.Error($"Player level {level} not exist!");
        return 0;
    }

    long Floor(int level) => level > MinLevel ? GetExpByLevel(level - 1) : 0;

    /// <summary>The beginning of a level.</summary>
    public void SetLevel(int level, long restoreStart) => SetValue(Floor(level), restoreStart);

    public ExpState DumpState() => new(Level, NowValue, NowLevelExp, NowLevelMaxExp);

    void ChangeExp(long old, long now)
    {
        var oldLevel = GetLevelByExp(old);
        Level = GetLevelByExp(now);
        if (Level != oldLevel)
            OnLevelChange?.Invoke(oldLevel, Level);
        Client.EventMgr.SendEvent(EventEnum.Player_ExpChange, old, now);
    }

    public static implicit operator int(PlayerLevel? level) => level?.Level ?? 0;
    public override string ToString() => Level.ToString(CultureInfo.InvariantCulture);
}
