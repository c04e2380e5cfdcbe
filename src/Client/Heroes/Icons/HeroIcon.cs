namespace GameClient;

/// <summary>The portrait of a hero in its frame.</summary>
public class HeroIcon : CommonIcon
{
    /// <summary>Behind the name in lists.</summary>
    public string? RatingSuffix;

    /// <summary>None on the icon of a kind of hero.</summary>
    public int? Rank, Level;

    public HeroIcon() : base(Client.Icon.NullIcon, Client.Icon.NullIcon) { }

    public HeroIcon(HeroIcon other) : base(other) => (RatingSuffix, Rank, Level) = (other.RatingSuffix, other.Rank, other.Level);
}
