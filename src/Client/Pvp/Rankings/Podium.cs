namespace GameUI;

/// <summary>The first three of a board, standing on their steps.</summary>
public sealed class Podium : Component
{
    /// <summary>One entry of each for every place, the first place first.</summary>
    public HeroFigure[] figures = [];
    public Text[] names = [];

    public void Show(List<IPlayerLeader> rows) => Show(rows.Select(row => (TeamFigures.LookOf(row.Player), row.Player.GetNickName())));

    public void Show(IEnumerable<(string Look, string Name)> leaders)
    {
        var first = leaders.Take(figures.Length).ToList();
        foreach (var (i, figure) in figures.Index())
        {
            figure.Object.Active = i < first.Count;
            figure.Hero = i < first.Count ? first[i].Look : "";
            names[i].Value = i < first.Count ? first[i].Name : "虚位以待";
        }
    }
}
