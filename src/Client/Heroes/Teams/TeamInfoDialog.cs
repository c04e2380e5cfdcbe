/*
 * Show opens the dialog and passes the opponent to SetData, which fills the labels and leaves the
 * hero cells to SetTeamInfo.
 */
namespace GameUI;

/// <summary>Shows the arena team of another player.</summary>
public sealed class TeamInfoDialog : DialogUI
{
    public static BaseUIInfo ThisInfo = new(UIType.Dialog_TeamInfo, [UIItemName.DIALOG_BACKGROUND, "UI/Dialog/Misc/TeamInfoDialog"]);

    public CommonPlayerIcon icon;
    public Text labRanking;
    public Text labWinTimes;
    public Text labBattlePower;
    public Text labGuildText;
    public List<CommonHeroIconBase> heros = [];
    public SceneObject noTeamTip;

    public static void Show(ArenaEnemy info) => UI.Dialog.ShowUI<TeamInfoDialog>(ThisInfo, dialog => dialog.SetData(info));

    public void SetData(ArenaEnemy? info)
    {
        if (info == null)
        {
            Log.Error("ArenaEnemy is null.");
            return;
        }
        icon.SetData(info);
        labRanking.Value = $"{info.Ranking}";
        labWinTimes.Value = $"{info.WinCount}";
        // A missing team counts as power 0 and, below, as an empty hero list.
        labBattlePower.Value = $"{info.Team?.TotalBattlePoint ?? 0:#,0}";
        labGuildText.Value = info.Guild is { } guild ? PlayerText.Line(guild.Name) : "无";
        SetTeamInfo(info.Team?.Heros ?? []);
    }

    public void SetTeamInfo(List<HeroInfo?> heroes)
    {
        var isTeamEmpty = true;
        // Goes through the cells, not the heroes: with five cells and three heroes, the last two
        // cells get null, and heroes beyond the last cell are left out.
        foreach (var (slot, cell) in heros.Index())
        {
            var hero = heroes.ElementAtOrDefault(slot);
            cell.SetData(hero);
            // One hero in a cell is enough to hide the tip.
            isTeamEmpty &= hero == null;
        }
        noTeamTip.Active = isTeamEmpty;
    }
}
