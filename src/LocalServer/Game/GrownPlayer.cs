namespace Server.Game;

/// <summary>Somebody who has played for a week: every list has something in it, every button something to do.</summary>
static class GrownPlayer
{
    public static void Fill(Player player, Tables tables, long now)
    {
    }
}
