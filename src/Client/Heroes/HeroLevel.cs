namespace GameClient;

/// <summary>The level of a hero. It never passes that of the player.</summary>
public class HeroLevel(int level, int exp) : LevelModel(level, exp)
{
    public override int MaxLevel => Client.Me.MaxHeroLevel;

    public override int GetExpByLevel(int level)
    {
        if (Client.Hero.LevelExp.TryGetValue(level, out var exp))
            return exp;
        Log.Error($"Hero level {level} not exist!");
        return 0;
    }
}
