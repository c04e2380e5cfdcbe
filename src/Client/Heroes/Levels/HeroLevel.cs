namespace GameClient;

/// <summary>A hero's level, which never exceeds the player's.</summary>
public class HeroLevel(int level, int exp) : LevelModel(level, exp)
{
    public override int MaxLevel => Client.Me.MaxHeroLevel;

    /// <summary>How full the present level is, from 0 to 1.</summary>
    public float Fill => NowLevelMaxExp > 0 ? (float)NowLevelExp / NowLevelMaxExp : 1;

    public string ExpText => IsMaxExp ? "经验值已满" : $"{NowLevelExp:#,0}/{NowLevelMaxExp:#,0}";

    public override int GetExpByLevel(int level)
    {
        if (Client.Hero.LevelExp.TryGetValue(level, out var exp))
            return exp;
        Log.Error($"Hero level {level} not exist!");
        return 0;
    }

    /// <summary>The potions that one tap drinks: enough to finish the level, but no more than the player holds.</summary>
    public int CountPotionsToLevelUp(ItemData? potion)
    {
        if (potion == null || IsMaxExp)
            return 0;
        if (NowLevelExp == NowLevelMaxExp || Exp + potion.ItemParam >= GetExpByLevel(MaxLevel))
            return 1;
        return Math.Min((int)MathF.Ceiling((float)(NowLevelMaxExp - NowLevelExp) / potion.ItemParam), potion.NowAmount);
    }

    /// <summary>The experience beyond the level cap, which the hero does not keep.</summary>
    public int CountLostExp(ItemData potion, int count) => Math.Max(0, Exp + potion.ItemParam * count - GetExpByLevel(MaxLevel));
}
