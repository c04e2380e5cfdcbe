/*
 * Lets the player move heroes between the list of owned heroes on the left and the picked ones on
 * the right. Changes to the picks go through SetRightList, which keeps rightList, both panels,
 * teamInfo and the shown battle power in step. SaveBattleTeam sends teamInfo to Client.WorldBoss
 * and goes back to the boss page once it is saved.
 */
namespace GameUI;

/// <summary>Picks the team from two lists and saves it without starting a fight.</summary>
public sealed class WorldBossTeamBoard : DialogUI<WorldBossTeamBoard>
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_WorldBossTeam, [UIItemName.MENU_BACKGROUND_NOCLICK, "UI/Dialog/WorldBoss/WorldBossTeamBoard"])
    {
        SortIndex = 0,
    };

    /// <summary>Only the world boss's team is loaded and saved.</summary>
    public static UIMenuTeamType ShowUIMenuTeam;

    public LoopListContent leftPanel;
    public LoopListContent rightPanel;
    public Text labBattlePower;

    TeamInfo teamInfo = new();

    /// <summary>The picked heroes, in the order in which they were picked.</summary>
    public List<HeroInfo> rightList { get; private set; } = [];

    static bool IsForWorldBoss => ShowUIMenuTeam == UIMenuTeamType.WorldBoss;

    public static void Show() => UI.Dialog.ShowUI<WorldBossTeamBoard>(ThisInfo);

    public override void SetData() => Init();

    public void Init()
    {
        if (IsForWorldBoss)
            teamInfo = new WorldBossTeamInfo(Client.WorldBoss.Team ?? new());
        // Read before SetRightList puts the filtered heroes into teamInfo, after which the busy
        // ones could no longer be noticed.
        var hadBusyHero = teamInfo.HasWorkingHero;
        SetRightList([.. teamInfo.Heros.OfType<HeroInfo>().Where(hero => !hero.IsWorking)]);
        SetLeftList(Client.Me.GetMyHeros());
        // Stores the team without its busy heroes at once, even if the player never presses save.
        if (hadBusyHero && IsForWorldBoss)
            Client.WorldBoss.SetTeam(new(teamInfo), null);
    }

    public void SetLeftList(List<HeroInfo> list) => leftPanel.setData(list);

    public void SetRightList(List<HeroInfo> list)
    {
        rightList = list;
        rightPanel.Refill(list);
        // The left cells look into rightList to mark the picked heroes, so it must be assigned
        // before this refresh.
        leftPanel.RefreshItemData();
        teamInfo.SetHeros([.. list]);
        labBattlePower.Value = $"{teamInfo.TotalBattlePoint:#,0}";
    }

    public void AddHero(HeroInfo hero)
    {
        if (rightList.Count >= teamInfo.HerosLimit)
            TextTip.Show("上阵英雄已满");
        else if (!rightList.Contains(hero))
            SetRightList([.. rightList, hero]);
    }

    public void RemoveHero(HeroInfo hero) => SetRightList(rightList.FindAll(picked => picked != hero));

    public void ClearRightListButton() => SetRightList([]);

    public void SaveBattleTeam()
    {
        if (rightList.Count == 0)
            TextTip.Show("请先设置上阵英雄");
        else if (teamInfo.HasWorkingHero)
            TextTip.Show(WorldBossFormation.HasBusyHero);
        else if (IsForWorldBoss)
            Client.WorldBoss.SetTeam(teamInfo, saved =>
            {
                // The reply may come after the board is gone, and must not change the page then.
                if (saved && this)
                    UI.Dialog.UIBackTo(new UIStack(UIType.Menu_WorldBossInfo));
            });
    }
}
