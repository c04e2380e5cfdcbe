using Game;

namespace GameUI;

/// <summary>The screen of one fight on a floor.</summary>
public sealed class MazePlayBoard : DialogUI<MazePlayBoard>
{
    public static BaseUIInfo ThisInfo = new(UIType.Menu_MazePlay, ["UI/Dialog/MazeChallenge/MazePlayBoard"]) { SortIndex = 0 };

    /// <summary>The floor of the tower, and the row of its cards on which the fight was met.</summary>
    public Text Floor, Level;

    public Text txtBossName;
    public Text txtLevel;
    public HUDProgressTeam EnemyHPProgress;
    public Place BuffList;
    public AdventureHeroItem[] figthHeroItems = [];

    static bool IsFighting => GameModeMaze.Ins is { isFighting: true };

    public static void Show() => UI.Dialog.ShowUI<MazePlayBoard>(ThisInfo);

    /// <summary>Returns to the cards, past whatever lies over the fight.</summary>
    public static void Close()
    {
        while (UI.Dialog.CurrentMenu == UIType.Menu_MazePlay && UI.Dialog.DialogStack.Count > 1)
            UI.Dialog.CloseUI();
    }

    protected override void OnEnabled()
    {
        UI.HUD.ShowUI();
        BattlePages.EnterSight(true);
        AudioController.Instance.PlayMusicOf(Client.Game.MapData!);
    }

    protected override void OnDisabled() => BattlePages.EnterSight(false);

    public override void SetData()
    {
        Floor.Value = $"第{Client.Maze.CurMazeInfo.ID}层";
        Level.Value = $"第{MazeChallenge.instance!.CurrentLine + 1}层";
        RefreshBuff();
        for (var i = 0; i < figthHeroItems.Length; i++)
            figthHeroItems[i].SetFightData(Client.Maze.Team.GetHero(i));
    }

    public void RefreshBuff() => BuffIcons.Fill(BuffList, Client.Maze.Team);

    public void BtnQuit()
    {
        if (!IsFighting)
            return;
        Time.Scale = 0;
        NoticeTip.Ask($"是否逃回{ModMaze.PlaceName}？", "是", "否", Flee, () => Time.Scale = 1);
    }

    static void Flee()
    {
        Time.Scale = 1;
        if (!IsFighting)
            return;
        MonsterCardItemEvent.StopListening();
        var maze = GameModeMaze.Ins!;
        maze.BackToMaze();
        Close();
        // Who flees from the boss has lost, and only waits for the page that says so.
        MazeChallenge.instance!.SetNearestItemRaycast(!maze.IsFightBoss);
    }
}
