namespace Game;

/// <summary>Runs the clock of a fight, holds and resumes it, and ends it exactly once. The game mode decides everything else.</summary>
[EvenSteps]
public class GameManager : Component
{
    public static GameManager ins { get; private set; } = null!;

    /// <summary>Seconds between the end of the fight and the mode's delayed handler.</summary>
    public float delayTime = 1;

    /// <summary>The slow motion of the last blow.</summary>
    public Curve timeScaleCurve = new();
    public float timeScaleTime;

    /// <summary>Scripts may still name these. Nothing reads them.</summary>
    public Curve fovCurve = new(), failCurve = new();
    public float fovTime, failCurveTime;

    /// <summary>True before the first fight and between waves.</summary>
    public bool NotInBattle = true;
    public bool WaitTeamRevive;
    public bool pauseTime, holdGame, gameStarted, gameIsOver;

    /// <summary>How fast the fight runs, unless it is paused or shown in slow motion.</summary>
    public float TimeScale = 1;

    /// <summary>Hooks that run in every frame while the clock runs, and in every overlay pass.</summary>
    public Action? update, onGUI;

    /// <summary>Whether the fight is visible.</summary>
    public bool IsShow { get; set; }
    public GameMode GameMode { get; set; }
    public GameModeBase gameModeBase { get; internal set; }

    /// <summary>The elapsed seconds; <see cref="AreaTime"/> holds the remaining ones.</summary>
    public float TotalTime { get; set; }
    public float AreaTime { get; set; } = 90;

    public bool IsBoostingGame
    {
        get => TimeScale == Client.Game.BoostTimeScale;
        set
        {
            isBoostHeld = false;
            Time.Scale = TimeScale = value ? Client.Game.BoostTimeScale : 1;
        }
    }

    /// <summary>Whether the faster fight waits until a breath is over that is the player's to break off.</summary>
    bool isBoostHeld;

    /// <summary>Whether it is up to the player to break off what an enemy draws breath for.</summary>
    internal bool AwaitsPlayer => !AutoUseSkill && Enemy.enemies.Exists(static enemy => enemy.characterSkill.Breath is { });

    public bool AutoFindPath
    {
        get;
        set
        {
            field = value;
            gameModeBase.OnAutoFindPathChange(value);
        }
    }

    /// <summary>Setting it also sets <see cref="AutoFindPath"/>.</summary>
    public bool AutoUseSkill
    {
        get;
        set
        {
            field = value;
            gameModeBase.OnAutoUseSkillChange(value);
            AutoFindPath = value;
        }
    }

    protected override void OnCreated()
    {
        ins = this;
        HitScale.Reset();
        GameMode = Client.Game.Mode;
        gameModeBase = GameModeBase.ChooseGameMode(this, GameMode);
        gameModeBase.OnWake();
        IsShow = false;
        Client.EventMgr.Listen(this, ShowGame, EventEnum.UI_EnterGameSight);
        Client.EventMgr.Listen(this, RefreshHeroInfo, heroChanges);
    }

    static readonly EventEnum[] heroChanges =
    [
        EventEnum.Hero_UpgradeLevel, EventEnum.Hero_WearEquipment, EventEnum.Hero_UnWearEquipment,
        EventEnum.Hero_OnekeyWearEquipment, EventEnum.Hero_OnekeyUnWearEquipment,
    ];

    protected override void OnStarted()
    {
        TotalTime = 0;
        ShowHud(true);
        gameModeBase.OnModeStart();
    }

    protected override void OnFrame()
    {
        HoldBoost();
        gameModeBase.OnFrame();
        if (pauseTime)
            return;
        TotalTime += Time.Delta;
        AreaTime -= Time.Delta;
        if (AreaTime <= 0 && !gameModeBase.IsEndless)
        {
            GameTimeUp();
            pauseTime = true;
        }
        update?.Invoke();
    }

    float BoostedPace => isBoostHeld ? 1 : Client.Game.BoostTimeScale;

    /// <summary>What has taken over the speed meanwhile, such as slow motion, gives it back as it then is. A script's own pace stays.</summary>
    void HoldBoost()
    {
        if (isBoostHeld == AwaitsPlayer || TimeScale != BoostedPace)
            return;
        isBoostHeld = !isBoostHeld;
        if (Time.Scale == TimeScale)
            Time.Scale = BoostedPace;
        TimeScale = BoostedPace;
    }

    protected override void OnLateFrame() => gameModeBase.OnLateFrame();

    protected override void OnOverlay()
    {
        onGUI?.Invoke();
        gameModeBase.OnGuiPass();
    }

    protected override void OnDestroyed()
    {
        gameModeBase.OnTeardown();
        if (ReferenceEquals(ins, this))
        {
            ins = null!;
            Time.Scale = 1; // A great skill sets the fight's speed, even while the player is leaving.
        }
    }

    /// <summary>Lets time run as fast as the player has chosen. A screen that covers the fight keeps its own pace.</summary>
    public void RestoreSpeed() => Time.Scale = IsShow ? TimeScale : 1;

    /// <summary>Stops the clock while the characters keep fighting.</summary>
    public void PauseTimer() => pauseTime = true;
    public void ResumeTimer() => pauseTime = false;
    public void ResetTimer() => AreaTime = Client.Game.TimeLimit;

    /// <summary>Stops the clock and freezes all characters now present.</summary>
    public void HoldGame()
    {
        pauseTime = holdGame = true;
        foreach (var side in CharacterManager.allCharacters.Values)
            for (var i = 0; i < side.Count; i++)
                side[i].characterState.Hold();
        gameModeBase.HoldGame();
    }

    public void ResumeHoldGame()
    {
        pauseTime = holdGame = false;
        foreach (var side in CharacterManager.allCharacters.Values)
            for (var i = 0; i < side.Count; i++)
                side[i].characterState.UnHold();
        gameModeBase.ResumeHoldGame();
    }

    /// <summary>The game mode decides what a pause does.</summary>
    public void PauseGame() => gameModeBase.PauseGame();
    public void ResumeGame() => gameModeBase.ResumeGame();

    /// <param name="c">The character whose death or action decided the fight, or null.</param>
    public void GameWin(CharacterCom? c)
    {
        if (gameIsOver)
            return;
        GameOver();
        CallLater(WinDelay, delayTime);
        gameModeBase.GameWin(c);
    }

    public void GameFail()
    {
        if (gameIsOver)
            return;
        GameOver();
        CallLater(FailDelay, delayTime);
        gameModeBase.GameFail();
    }

    public void GameTimeUp()
    {
        if (gameIsOver)
            return;
        GameOver();
        CallLater(TimeUpDelay, 0);
        gameModeBase.GameTimeUp();
    }

    /// <summary>The first step of a win, a failure and a time-out.</summary>
    public void GameOver()
    {
        SceneAudioController.FadeOutAll();
        HoldGame();
        pauseTime = gameIsOver = true;
    }

    public void WinDelay() => gameModeBase.GameWinDelay();
    public void FailDelay() => gameModeBase.GameFailDelay();
    public void TimeUpDelay() => gameModeBase.GameTimeUpDelay();

    public void ShowGame(EventEnum e, object[] args) => ShowGame((bool)args[0]);

    /// <summary>A fight that a screen covers goes on, but is neither drawn nor heard.</summary>
    public void ShowGame(bool show)
    {
        ShowHud(show);
        if (QarnCamera.Instance)
        {
            QarnCamera.Instance.Cam.Active = show;
            if (show != IsShow)
                foreach (var side in CharacterManager.allCharacters.Values)
                    foreach (var character in side)
                        character.characterControl.AudioControl(show);
            IsShow = show;
        }
        if (show)
            gameModeBase.OnEnterGameSight();
    }

    /// <summary>Whether the last blow has fallen and the winners are shown.</summary>
    public bool IsEnding { get; private set; }

    /// <summary>Numbers and bars would cover the last blow and the winners. A fight that goes on gets them back.</summary>
    public void HideNumbers()
    {
        IsEnding = true;
        ShowHud(false);
        if (!gameModeBase.LeavesWinnersItself)
            CallLater(LeaveWinners, delayTime);
    }

    /// <summary>Turns from the winners to the fight again, if it goes on.</summary>
    internal void LeaveWinners()
    {
        IsEnding = gameIsOver;
        if (!gameIsOver)
            gameModeBase.DismissComrades();
        ShowHud(IsShow && !gameIsOver);
    }

    internal static void ShowHud(bool show)
    {
        if (GameUI.UI.Ins)
            GameUI.UI.HUD.Object.Active = show;
    }

    public void RefreshHeroInfo(EventEnum e, object[] args) => gameModeBase.OnHeroAttrChange((int)args[0]);
    public void RefreshAllHeroInfo(EventEnum e, object[] args) => gameModeBase.OnHeroAttrChange(0);

    public void OnLoadFinish() => gameModeBase.OnLoadFinish();

    /// <summary>The mode calls this when its preparations are done.</summary>
    public void OnStartGame() => gameModeBase.OnStartGame();

    public void OnCloseGame()
    {
        if (QarnCamera.Instance)
            QarnCamera.Instance.Object.Get<Camera>()!.Active = false;
        gameModeBase.OnCloseGame();
    }
}
