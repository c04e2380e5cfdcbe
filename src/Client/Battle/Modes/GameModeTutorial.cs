namespace Game;

/// <summary>A fight that a script directs. It has no time limit and never ends by itself.</summary>
public partial class GameModeTutorial : GameModeBase
{
    public static GameModeTutorial? Ins { get; private set; }

    public ICampaignUI? uiInterface;

    /// <summary>What <see cref="SkipTutorial"/> does.</summary>
    public Action? OnSkip;

    /// <summary>Only scripts use these.</summary>
    public EnemyGroup[] EnemyGroups = [];
    public RoadLineDef? RoadLine;
    public SceneObject? Enemy;
    public int CurrentBatch;

    /// <summary>The enemies that were announced last.</summary>
    public List<Enemy> BatchEnemies = [];

    /// <summary>Announced enemies keep out of this door's area.</summary>
    public DoorCloseTrigger? Door;

    /// <summary>Makes the heroes march in formation each frame.</summary>
    public bool allowHeroMove;

    SceneObject? doorObj;
    SceneObject? skill_Pool;
    bool _inGame;

    public int _levelStar { get; private set; } = 3;

    /// <summary>No hero has died.</summary>
    public bool _notHurt { get; private set; } = true;

    public override void OnWake()
    {
        Ins = this;
        uiInterface = gameUIInterface as ICampaignUI;
        doorObj = Scenes.FindObject("Doors");
        skill_Pool = Scenes.FindObject("Skill_Pool");
        if (doorObj)
            doorObj.Active = false;
    }

    public override void OnModeStart()
    {
        _inGame = true;
        DamageStatis = new();
        gameManager.AreaTime = float.PositiveInfinity;
    }

    public override void OnFrame()
    {
        if (_inGame && allowHeroMove)
            MoveAllHero();
    }

    public override void OnTeardown()
    {
        if (Ins == this)
            Ins = null;
        if (skill_Pool)
            skill_Pool.Active = true;
    }

    public override void HoldGame()
    {
        HeroGroup.instance?.agent!.Stop();
    }

    public override void ResumeHoldGame()
    {
        HeroGroup.instance?.OnBattleOver();
    }

    public override void GameWin(CharacterCom? c)
    {
        if (c)
            Party.Watch(c);
        PresentEnd(isWon: true);
        if (_levelStar >= 2 && gameManager.AreaTime < Client.Game.TimeLimit)
            _levelStar--;
        Client.Game.GameInfo.timePassLevel = gameManager.TotalTime;
    }

    public override void GameFail() => PresentEnd(isWon: false);

    public override void GameFailDelay() => Client.Game.GameFail();

    public override void GameTimeUp()
    {
        HoldGame();
        _inGame = false;
    }

    void PresentEnd(bool isWon)
    {
        HoldGame();
        TellEnd(isWon);
        _inGame = false;
    }
}
