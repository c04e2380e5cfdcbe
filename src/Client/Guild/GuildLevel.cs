/*
 * Supplies LevelModel with the experience of each level from Client.Guild.Levels, whose row count
 * serves as the highest level.
 */
namespace GameClient;

public class GuildLevel(int level, int exp) : LevelModel(level, exp)
{
    public override int GetExpByLevel(int level)
    {
        if (Client.Guild.Levels.TryGetValue(level, out var row))
            return row.Exp;
        Log.Error($"Guild level {level} not exist!");
        return 0;
    }

    public override int MaxLevel => Client.Guild.Levels.Count;
}
