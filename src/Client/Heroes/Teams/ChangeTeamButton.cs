namespace GameUI;

/// <summary>Opens the formation board for the campaign team.</summary>
public sealed class ChangeTeamButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => FightPrepareBoard.Show(FightPrepareClass.Adventure);
}
