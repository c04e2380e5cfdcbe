namespace GameUI;

/// <summary>Opens the formation board for the campaign team, which stays in its stage.</summary>
public sealed class ChangeTeamButton : Component, IPointerClick
{
    public void OnPointerClick(PointerEvent e) => Open();

    public static void Open()
    {
        if (FightGate.Pass(FightStep.ChangeTeam))
            FightPrepareBoard.Show(FightPrepareClass.Adventure, null);
    }
}
