namespace Game;

/// <summary>
/// One team of a chain of duels on clouds behind the court, except who fights. Whoever is next leaves it for the court, and whoever has been beaten comes back to
/// watch.
/// </summary>
sealed class WaitingTeam
{
    /// <summary>
    /// Where they float, as shares of the picture: from its middle to the team's side, and upwards. A high picture has room for two rows over the heads of the
    /// duellists, the upper one clear of the controls in its corners. In a wide one both rows are beside their heads and names.
    /// </summary>
    static readonly Vector2[] places = App.Television
        ? [new(.31f, .655f), new(.385f, .66f), new(.365f, .54f), new(.45f, .545f)]
        : [new(.265f, .66f), new(.405f, .65f), new(.16f, .765f), new(.3f, .755f)];

    readonly HeroInfo[] team;
    readonly List<WaitingDuellist> all;
    readonly bool isOurs;
    int fallen;

    public WaitingTeam(GameModeGlory duels, bool isOurs)
    {
        this.isOurs = isOurs;
        team = [.. duels.TeamInOrder(isOurs)];
        all = [.. team.Skip(1).Select(WaitingDuellist.Create)];
    }

    /// <param name="depth">How far from the viewer they float.</param>
    public void Watch(GameModeGlory duels, Camera view, float depth)
    {
        for (; fallen < duels.CountFallen(isOurs) && fallen < team.Length - 1; fallen++)
        {
            all[0].Leave();
            all.RemoveAt(0);
            all.Add(WaitingDuellist.Create(team[fallen]));
            all[^1].ComeBack();
        }
        CharacterCom? our = Hero.CurrentAliveLeader, their = duels.enemies.FirstOrDefault();
        for (var i = 0; i < all.Count; i++)
        {
            var at = places[i % places.Length];
            all[i].Object.Active = !GameManager.ins.IsEnding; // The winners come together on the court.
            all[i].Float(view.Place, view.ViewportToWorld(new(.5f + (isOurs ? -at.X : at.X), at.Y, depth)));
            all[i].Follow(isOurs ? our : their, isOurs ? their : our);
        }
    }
}
