namespace Game;

/// <summary>
/// One team of a chain of duels on clouds behind the court, except who fights. Whoever is next leaves his place for the court, and whoever has been beaten comes
/// back to it as soon as he doesn't lie there any more.
/// </summary>
sealed class WaitingTeam
{
    /// <summary>
    /// Where they float, as shares of the picture: from its middle to the team's side, and upwards. A high picture has room for two rows over the heads of the
    /// duellists, the upper one clear of the controls in its corners. In a wide one both rows are beside their heads and names.
    /// </summary>
    static readonly Vector2[] places = App.Television
        ? [new(.3f, .635f), new(.395f, .64f), new(.35f, .505f), new(.45f, .51f)]
        : [new(.265f, .645f), new(.415f, .635f), new(.15f, .745f), new(.3f, .735f)];

    readonly HeroInfo[] team;
    readonly WaitingDuellist[] all;
    readonly bool isOurs;

    /// <summary>How many have left their places for the court, and how many have come to them from there.</summary>
    int left, back;

    public WaitingTeam(GameModeGlory duels, bool isOurs)
    {
        this.isOurs = isOurs;
        team = [.. duels.TeamInOrder(isOurs)];
        all = [.. team.Skip(1).Select(WaitingDuellist.Create)];
    }

    /// <param name="depth">How far from the viewer they float.</param>
    public void Watch(GameModeGlory duels, Camera view, float depth)
    {
        for (; left < duels.CountFallen(isOurs) && left < all.Length; left++)
            all[left].Leave();
        for (; back < left && !all[back] && !duels.ShowsFallen(isOurs); back++)
        {
            all[back] = WaitingDuellist.Create(team[back]);
            all[back].ComeBack(isOurs ? -1 : 1);
        }
        CharacterCom? our = Hero.CurrentAliveLeader, their = duels.enemies.FirstOrDefault();
        for (var i = 0; i < all.Length; i++)
        {
            if (!all[i])
                continue;
            var at = places[i % places.Length];
            all[i].Object.Active = !GameManager.ins.IsEnding && FightShow.instance is not { IsAlone: true }; // Winners and whoever performs a great skill have the court to themselves.
            all[i].Float(view.Place, view.ViewportToWorld(new(.5f + (isOurs ? -at.X : at.X), at.Y, depth)));
            all[i].Follow(isOurs ? our : their, isOurs ? their : our);
        }
    }
}
