namespace GameClient;

/// <summary>The level of a hero, a guild or whatever else climbs with experience.</summary>
public abstract class LevelModel
{
    protected LevelModel(int level, int exp) => (Level, Exp) = (level, level > MinLevel ? Math.Max(exp, Floor(level)) : exp);

    public int Level { get; protected set; }

    /// <summary>All experience since the lowest level.</summary>
    public int Exp { get; private set; }

    /// <summary>Raised with the old and the new level.</summary>
    public event Action<int, int>? OnLevelChange;

    /// <summary>Returns the total experience at which a level is complete, or 0 if there is no higher level.</summary>
    public abstract int GetExpByLevel(int level);
    public abstract int MaxLevel { get; }
    public virtual int MinLevel => 1;

    /// <summary>The experience gained within the current level.</summary>
    public virtual int NowLevelExp => Exp - Floor(Level);

    /// <summary>The experience that the current level spans; 0 for a highest level without a bar.</summary>
    public virtual int NowLevelMaxExp => IsWithoutBar(Level) ? 0 : GetExpByLevel(Level) - Floor(Level);

    /// <summary>The experience in total at which this level is complete.</summary>
    public int NextLevelExp => GetExpByLevel(Level);

    public bool IsMaxLevel => Level >= MaxLevel;

    /// <summary>Whether the highest level is reached and its bar is full.</summary>
    public bool IsMaxExp => IsMaxLevel && NowLevelExp == NowLevelMaxExp;

    int Floor(int level) => level > MinLevel ? GetExpByLevel(level - 1) : 0;
    bool IsWithoutBar(int level) => level == MaxLevel && GetExpByLevel(level) == 0;

    /// <summary>Sets the level with an empty bar.</summary>
    public void SetLevel(int level) => SetValue(level, 0);

    public void SetValue(LevelModel model) => SetValue(model.Level, model.Exp);

    /// <summary>The experience is clamped to the given level and never raises it.</summary>
    public void SetValue(int level, int exp)
    {
        var old = Level;
        var floor = Floor(level);
        Level = level;
        Exp = exp < floor ? floor : Math.Min(exp, IsWithoutBar(level) ? HighestExp(floor) : GetExpByLevel(level));
        if (old != level)
            OnLevelChange?.Invoke(old, level);
    }

    /// <summary>The most experience that the highest level keeps when it has no bar.</summary>
    protected virtual int HighestExp(int floor) => floor;

    /// <summary>Sets the total experience and the level that it reaches.</summary>
    public void SetExp(int exp)
    {
        var top = MaxLevel;
        for (var level = MinLevel; level <= top; level++)
            if (level == top || GetExpByLevel(level) > exp)
            {
                SetValue(level, exp);
                return;
            }
    }

    /// <summary>Returns the number of levels gained.</summary>
    public virtual int AddExp(int expAmount)
    {
        if (IsMaxExp)
            return 0;
        Exp += expAmount;

        var old = Level;
        var top = MaxLevel;
        var reached = old;
        while (reached < top && Exp >= GetExpByLevel(reached))
            reached++;
        if (reached == top)
            Exp = IsWithoutBar(top) ? Floor(top) : Math.Min(Exp, GetExpByLevel(top));
        if (reached == old)
            return 0;
        Level = reached;
        OnLevelChange?.Invoke(old, reached);
        return Level - old;
    }

    public ExpState DumpState() => new(Level, Exp, NowLevelExp, NowLevelMaxExp);

    public static implicit operator int(LevelModel? model) => model?.Level ?? 0;
    public override string ToString() => Level.ToString();
}
