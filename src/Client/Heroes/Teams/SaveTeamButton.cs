/*
 * Picks its label from the board's static FightClass whenever it is enabled, and hands a click on
 * to the board's SaveTeam.
 */
namespace GameUI;

/// <summary>The formation board's main button. Its text tells what saving leads to.</summary>
public sealed class SaveTeamButton : Component, IPointerClick
{
    public Text labButton;

    /// <summary>
    /// Kinds not named here, such as Maze and MineDefence, get the last text.
    /// </summary>
    internal static string Label => FightPrepareBoard.FightClass switch
    {
        FightPrepareClass.Adventure or FightPrepareClass.ArenaBattle or FightPrepareClass.Trials
            or FightPrepareClass.WorldBoss or FightPrepareClass.Conquest => "开始战斗",
        FightPrepareClass.ImmortalTask => "开始任务",
        _ => "保存阵容",
    };

    protected override void OnEnabled() => labButton.Value = Label;

    public void OnPointerClick(PointerEvent e) => FightPrepareBoard.instance!.SaveTeam();
}
