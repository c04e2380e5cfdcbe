/*
 * Holds a hero's star rank, by which Data looks up the limits and costs, and SetRank carries a
 * change through to the hero.
 */
namespace GameClient;

public partial class HeroRank(HeroInfo hero, int rank) : NotifySource
{
    public readonly HeroInfo Hero = hero;
    public int Rank { get; private set; } = rank;

    /// <summary>Receives the old and the new rank.</summary>
    public event Action<int, int>? OnUpgrade;

    public int MaxRank => 7;
    public bool IsMaxRank => Rank >= MaxRank;
    public HeroRankData Data => Client.Hero.Ranks[Rank];

    public void SetRank(int rank)
    {
        if (rank == Rank)
            return;
        var old = Rank;
        Rank = rank;
        CheckTalentLevel();
        Hero.CalcProperty();
        // Raised last, so that listeners find the new rank and the recalculated properties.
        OnUpgrade?.Invoke(old, rank);
    }

    /// <summary>
    /// A null rank converts to 0 instead of throwing.
    /// </summary>
    public static implicit operator int(HeroRank? rank) => rank?.Rank ?? 0;
    public override string ToString() => Rank.ToString();
}
