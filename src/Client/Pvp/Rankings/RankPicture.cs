namespace GameUI;

/// <summary>The first three places of any board are medals; the others are numbers.</summary>
public static class RankPicture
{
    public static bool HasMedal(int ranking) => ranking is >= 1 and <= ModArena.WorshipRank;

    public static Sprite? Medal(int ranking) => AtlasManager.GetSprite($"Text_Rank_{ranking}");

    /// <summary>Shows either the medal or the number.</summary>
    public static void Show(int ranking, Image medal, Text number)
    {
        medal.Object.Active = HasMedal(ranking);
        number.Object.Active = !HasMedal(ranking);
        number.Value = $"{ranking}";
        if (HasMedal(ranking))
            medal.Sprite = Medal(ranking);
    }
}
