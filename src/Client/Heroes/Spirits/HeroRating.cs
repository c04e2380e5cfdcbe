namespace GameClient;

/// <summary>A hero's rating, which is raised with spirit stones.</summary>
public partial class HeroRating(HeroInfo hero, int rating) : NotifySource
{
    public readonly HeroInfo Hero = hero;
    public int Rating { get; private set; } = rating;

    /// <summary>Receives the old and the new rating.</summary>
    public event Action<int, int>? OnUpgrade;

    public int MaxRating => Client.Hero.MaxRating;
    public bool IsMaxRating => Rating >= MaxRating;
    public HeroRatingData Data => Client.Hero.Ratings[Rating];

    /// <summary>At the highest rating this is the current rating's data.</summary>
    public HeroRatingData NextData => Client.Hero.Ratings[Math.Min(Rating + 1, MaxRating)];

    /// <summary>The caller must recompute the hero's attributes.</summary>
    public void SetRating(int rating)
    {
        if (rating == Rating)
            return;
        var old = Rating;
        Rating = rating;
        ReloadSpiritStoneInfo();
        OnUpgrade?.Invoke(old, rating);
    }

    public static implicit operator int(HeroRating? rating) => rating?.Rating ?? 0;
    public override string ToString() => Rating.ToString();
}
