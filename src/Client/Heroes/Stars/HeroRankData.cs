namespace GameClient;

/// <summary>The limits of a hero with this many stars, and the cost of the next star.</summary>
public class HeroRankData(SqliteDataReader reader)
{
    public readonly int UnlockSoulStone = reader.GetValue<int>("UnlockSoulStone");

    /// <summary>The soul stones that a duplicate hero of this initial rank converts to.</summary>
    public readonly int SoulStoneConvert = reader.GetValue<int>("SoulStoneConvert");
    public readonly int UpgradeGold = reader.GetValue<int>("UpgradeGold");
    public readonly int TalentMaxLevel = reader.GetValue<int>("TalentMaxLevel");
    public readonly int MaxRating = reader.GetValue<int>("MaxRating");
    public readonly int FuseItemAmount = reader.GetValue<int>("FuseStoneAmount");
    public readonly int NeedHeroCount = reader.GetValue<int>("NeedHeroCount");
}
