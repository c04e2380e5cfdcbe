namespace GameClient;

/// <summary>
/// A player's level. The local player's level follows from experience, which accrues during idle fighting; for other players only the
/// level is known.
/// </summary>
public class PlayerLevel : HookRestoreValue
{
    public PlayerLevel(int level)
    {
        Level = level;
        OnChange += ChangeExp;
        OnRestoreChange += (old, now) => Client.EventMgr.SendEvent(EventEnum.Player_ExpRestore, old, now);
    }

    /// <summary>Receives the old and the new level.</summary>
    public event Action<int, int>? OnLevelChange;

    /// <summary>The cached result of <see cref="NowLevel"/>.</summary>
    public int Level { get; private set; }

    /// <summary>Computed from the experience.</summary>
    public int NowLevel => Level = GetLevelByExp(NowValue);

    public int MinLevel => 1;
    public int MaxLevel => Client.Player.MaxLevel;
    public override bool CanOverflow => false;
    public override long MaxValue => Client.Player.Levels[MaxLevel].Exp;

    public bool IsMaxLevel => NowLevel >= MaxLevel;

    /// <summary>Whether the player is at the highest level with a full bar.</summary>
    public bool IsMaxExp => IsMaxLevel && NowLevelExp == NowLevelMaxExp;

    /// <summary>How a screen shows experience to be gained.</summary>
    public string GainText(long exp) => IsMaxExp ? "已满级" : CommonUtil.AmountText(exp);

    /// <summary>The experience gained within the current level.</summary>
    public long NowLevelExp => NowValue - Floor(NowLevel);

    /// <summary>The experience that the current level spans; 0 for a highest level without a bar.</summary>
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

    /// <summary>Returns the total experience at which a level is complete.</summary>
    public long GetExpByLevel(int level)
    {
        if (Client.Player.Levels.TryGetValue(level, out var data))
            return data.Exp;
        Log.Error($"Player level {level} not exist!");
        return 0;
    }

    long Floor(int level) => level > MinLevel ? GetExpByLevel(level - 1) : 0;

    /// <summary>Sets the experience to the start of a level.</summary>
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
    public override string ToString() => Level.ToString();
}
