using Game;
using GameUI;

namespace GameClient;

/// <summary>The floor that the player is on, as a place to fight. Its enemies and map data are those of a campaign stage.</summary>
public class MazeInfo : MapInfo
{
    const string SceneName = "mihunta";

    public readonly int ID;

    /// <summary>It stands for no floor, because all are passed.</summary>
    public readonly bool IsAllPass;

    public MazeInfo(int mazeID, bool isAllPass) : base(new())
    {
        ID = mazeID;
        IsAllPass = isAllPass;
    }

    public MazeInfo(int mazeID) : base(Client.Maze.MazeDatas[mazeID].CurCampaignInfo.Data)
    {
        ID = mazeID;
        MazeData = Client.Maze.MazeDatas[mazeID];
    }

    public MazeData? MazeData { get; }
    public CampaignInfo CampaignInfo => MazeData!.CurCampaignInfo;

    /// <summary>The floor below, which after a victory is the one just passed.</summary>
    public MazeData? LastData => Client.Maze.GetMazeData(ID - 1);

    public override void StartGame(Action<bool>? onDone) => ModMaze.Request("Start", [ID], _ =>
    {
        LoadMazeScene();
        Client.EventMgr.SendEvent(EventEnum.Game_Maze_Enter, ID);
    }, onDone, silent: true);

    public void LoadMazeScene()
    {
        CampaignInfo.InitEnemy();
        var game = Client.Game;
        game.MapInfo = this;
        game.Mode = GameMode.Maze;
        game.IsOnline = false;
        game.GameInfo.Team = Client.Maze.Team;
        game.StartGame(SceneName);
    }

    public override void GameWin(Action<bool>? onDone) => ModMaze.Request("GameWin", [ID], reply =>
    {
        Client.Bag.ApplyItemAmount(reply[1].GetArray(), MazeData!.AllRewardList.ConvertAll(reward => new RewardItemInfo(reward)));
        Client.Maze.EnterFloor(reply[2].AsInt());
        Client.EventMgr.SendEvent(EventEnum.Game_Maze_Win, ID);
    }, onDone, silent: true);

    /// <summary>The callback always gets true: the defeat screen is the only way out of a lost fight, and a defeat changes nothing.</summary>
    public override void GameFail(Action<bool>? onDone) => ModMaze.Request("GameFail", [ID], _ =>
        Client.EventMgr.SendEvent(EventEnum.Game_Maze_Fail, ID), _ => onDone?.Invoke(true), silent: true);

    public void FightBoss(Action<bool>? onDone) => ModMaze.Request("FightBoss", [ID], null, onDone);

    /// <param name="onDone">Runs when the fight has begun.</param>
    public void FightMazeBoss(Action? onDone)
    {
        if (AnnounceFight())
            FightBoss(_ => BeginFight(isBoss: true, onDone));
    }

    /// <param name="onDone">Runs when the fight has begun.</param>
    public void FightMonster(Action? onDone)
    {
        if (AnnounceFight())
            BeginFight(isBoss: false, onDone);
    }

    /// <summary>Plays the call to the fight and returns whether the maze's scene is there for it.</summary>
    static bool AnnounceFight()
    {
        AudioController.Instance.PlayUISfxWithPauseBgm(AudioName.Audio_Start_Fight);
        return Client.Game.Mode == GameMode.Maze;
    }

    static void BeginFight(bool isBoss, Action? onDone)
    {
        MazePlayBoard.Show();
        LoadingBar.Show("进入战斗....", 0, true, () =>
        {
            GameModeMaze.Ins?.Fight(isBoss);
            onDone?.Invoke();
        });
    }
}
