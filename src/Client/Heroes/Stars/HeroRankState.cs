namespace GameClient;

/// <summary>A snapshot of a hero before or after a star-up.</summary>
public class HeroRankState
{
    public int Rank;
    public int BattlePoint;

    /// <summary>The hero's total attributes.</summary>
    public PrimaryAttr BaseAttr;
    public int TalentMaxLevel;

    public HeroRankData RankData => Client.Hero.Ranks[Rank];
}
