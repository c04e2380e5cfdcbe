namespace GameClient;

/// <summary>What a hero of so many stars may have, and what the next star takes.</summary>
public class HeroRankData(SqliteDataReader reader)
{
    public readonly int UnlockSoulStone = reader.GetValue<int>("UnlockSoulStone");

    /// <summary>What another hero of a kind that begins here is worth.</summary>
    public readonly int SoulStoneConvert = reader.GetValue<int>("SoulStoneConvert");
    public readonly int UpgradeGold = reader.GetValue<int>("UpgradeGold");
    public readonly int TalentMaxLevel = reader.GetValue<int>("TalentMaxLevel");
    public readonly int MaxRating = reader.GetValue<int>("MaxRating");
    public readonly int FuseItemAmount = reader.GetValue<int>("FuseStoneAmount");
    public readonly int NeedHeroCount = reader.GetValue<int>("NeedHeroCount");
}
