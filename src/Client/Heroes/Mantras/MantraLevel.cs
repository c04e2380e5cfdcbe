namespace GameClient;

/// <summary>The level and experience of a mantra. Levels count from 0.</summary>
public class MantraLevel(int level, int exp) : LevelModel(level, exp)
{
    public override int MinLevel => 0;
    public override int MaxLevel => Client.Mantra.GetMantranMaxLevel() - 1;

    /// <summary>Null at the highest level.</summary>
    public MantraLevelData? NextLevelData => Client.Mantra.GetLevelData(Level + 1);

    public string DisplayNowLevel => $"{Level}级";
    public string DisplayNextLevel => NextLevelData == null ? "满级" : $"{Level + 1}级";

    public override int GetExpByLevel(int level)
    {
        if (Client.Mantra.GetLevelData(level) is { } row)
            return row.MantraExp;
        Log.Error($"MantraLevel level {level} not exist!");
        return 0;
    }

    internal void SetLevelOnly(int level) => Level = level;
}
