namespace GameUI;

/// <summary>Chooses the figures that stand for teams and players.</summary>
static class TeamFigures
{
    /// <summary>Shows a team's heroes in slot order and hides the figures that are left over.</summary>
    public static void Show(HeroFigure[] figures, TeamInfo? team)
    {
        foreach (var (slot, figure) in figures.Index())
        {
            figure.Hero = team?.GetHero(slot)?.Data.Data.Prefab ?? "";
            figure.Object.Active = figure.Hero != "";
        }
    }

    /// <summary>The hero of the player's avatar. An avatar that shows no hero gives the team's leader, or else the lead hero.</summary>
    public static string LookOf(PlayerInfo player) =>
        (player.Role ?? (player as PvpEnemy)?.Team?.Leader?.Data ?? Client.Hero[Client.Me.DefaultRoleID]!).Data.Prefab;
}
