namespace GameUI;

/// <summary>Leads from the player's own place on the arena board to the leaderboard tab.</summary>
public sealed class RankingButton : Component, IPointerClick
{
    public SceneObject rankingBoard;

    public void OnPointerClick(PointerEvent e)
    {
        if (!rankingBoard.Active)
            ArenaBoard.instance!.toggles[ArenaBoard.RankingTab].On = true;
    }
}
