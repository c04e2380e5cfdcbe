namespace GameClient;

/// <summary>The portrait of a hero in its frame.</summary>
public class HeroIcon : CommonIcon
{
    /// <summary>Appended to the name in lists.</summary>
    public string? RatingSuffix;

    /// <summary>Null on the icon of a hero kind.</summary>
    public int? Rank, Level;

    public HeroIcon() : base(Client.Icon.NullIcon, Client.Icon.NullIcon) { }

    public HeroIcon(HeroIcon other) : base(other) => (RatingSuffix, Rank, Level) = (other.RatingSuffix, other.Rank, other.Level);
}
