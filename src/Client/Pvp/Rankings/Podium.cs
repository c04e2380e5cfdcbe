namespace GameUI;

/// <summary>The first three of a board, standing on their steps.</summary>
public sealed class Podium : Component
{
    const string Vacant = "虚位以待";

    /// <summary>One entry of each for every place, the first place first.</summary>
    public HeroFigure[] figures = [];
    public Text[] names = [];

    /// <summary>Only on the board of guilds. The parent of each is its banner.</summary>
    public Image[] emblems = [];

    public void Show(List<GuildInfo> guilds)
    {
        foreach (var (i, emblem) in emblems.Index())
        {
            var guild = guilds.ElementAtOrDefault(i);
            figures[i].Object.Active = false;
            emblem.Place.Parent!.Object.Active = guild != null;
            names[i].Value = PlayerText.Line(guild?.Name ?? Vacant);
            if (guild != null)
                GuildScreens.ShowIcon(emblem, guild.IconID);
        }
    }

    public void Show(List<IPlayerLeader> rows) => Show(rows.Select(row => (TeamFigures.LookOf(row.Player), row.Player.GetNickName())));

    public void Show(IEnumerable<(string Look, string Name)> leaders)
    {
        var first = leaders.Take(figures.Length).ToList();
        foreach (var (i, figure) in figures.Index())
        {
            figure.Object.Active = i < first.Count;
            figure.Hero = i < first.Count ? first[i].Look : "";
            names[i].Value = i < first.Count ? PlayerText.Line(first[i].Name) : Vacant;
        }
    }
}
