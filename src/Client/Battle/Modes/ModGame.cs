using System.Collections;
using Game;
using GameUI;

namespace GameClient;

/// <summary>
/// The current fight, from its preparation to its report, and the constants of all fights. A feature sets <see cref="MapInfo"/>,
/// <see cref="Mode"/> and the team in <see cref="GameInfo"/>, then calls <see cref="StartGame"/>. <see cref="GameManager"/> and the
/// mode run the scene.
/// </summary>
public partial class ModGame : ClientModule
{
    const string SettingFile = "GameSetting";

    /// <summary><see cref="GameMode.None"/> while no fight is prepared.</summary>
    public GameMode Mode;

    /// <summary>Whether other players take part.</summary>
    public bool IsOnline;
    public MapInfo? MapInfo;
    public GameInfo GameInfo = new();

    /// <summary>In seconds; 0 uses the default.</summary>
    public int TimeLimit;

    /// <summary>The range of seconds between two automatic skill uses.</summary>
    public float SkillScanIntervalMin = 1, SkillScanIntervalMax = 2;

    /// <summary>Factors of <see cref="GameFormula"/>.</summary>
    public float SkillRate, Critical, DeControl, DeDebuff, Hit, Crirical_a, Crirical_b, DeArmor, Vampirism, DeDamage, Dodge, Tough, Restraint;

    /// <summary>The opponent's artifact in PvP fights.</summary>
    public ArtifactInfo? EnemyArtifact;

    /// <summary>The buffs that each mode gives to both sides.</summary>
    public readonly Dictionary<GameMode, List<SkillInfo>> RadicalBuff = [];

    JObject gameSetting = new();

    public bool Pvp => Mode is GameMode.Arena or GameMode.Conquest or GameMode.Glory or GameMode.Mine;
    public bool MakeEnemyFoolish => Mode is GameMode.Campaign or GameMode.Trial;
    public MapData? MapData => MapInfo?.Data;
    public float BoostTimeScale => Client.System.GetMiscValue<float>("Game.BoostTimeScale");
    public float RunToNextSpeed => Client.System.GetMiscValue<int>("Game.RunToNextSpeed");
    public int DefaultTimeLimit => Client.System.GetMiscValue<int>("Game.TimeLimit");

    /// <summary>Null in modes where auto-fight is never locked.</summary>
    public SystemFunc? GetAutoFightFunc => Mode == GameMode.Arena ? null : Client.FuncMgr.GetFunc("Game.AutoFight");
    public SystemFunc? GetBoostFightFunc => Client.FuncMgr.GetFunc("Game.BoostFight");

    /// <summary>The player's saved choice for the current mode.</summary>
    public bool IsAutoFight { get => IsOn("AutoFight_"); set => Switch("AutoFight_", value); }
    public bool IsBoostFight { get => IsOn("BoostFight_"); set => Switch("BoostFight_", value); }

    /// <summary>The most armoured heroes that a team of this kind may hold; 0 means no limit.</summary>
    public int FrontHeroLimit(FightPrepareClass fightClass) =>
        fightClass == FightPrepareClass.GuildAcross ? Client.System.GetMiscValue<int>("GuildAcross.FrontHeroLimit") : 0;

    bool IsOn(string name) => gameSetting[name + (int)Mode].OptBool(false);

    void Switch(string name, bool on)
    {
        if (IsOn(name) == on)
            return;
        gameSetting[name + (int)Mode] = on;
        SaveSetting();
    }

    public void SaveSetting() => CacheFile.Save(SettingFile, gameSetting.ToString());

    public void StartGame(string sceneName)
    {
        GameInfo.Reset();
        GameInfo.RecodeNowExp();
        GameInfo.MakeExtraEffect();
        UseDefaultTime();
        if (Client.Campaign.IsVipAutoFightBoss)
        {
            // The heroes of a run walk on in the same scene until a stage has another one.
            if (Scenes.Current == sceneName)
                return;
            if (!GameUIInterface.IsInGameSight)
            {
                StartRoutine(LoadUnseen(sceneName));
                return;
            }
        }
        UI.Interface.EnterGameScene();
        StartRoutine(LoadScene(sceneName));
    }

    /// <summary>Changes the scene behind the screen that the player is using, without a loading bar.</summary>
    IEnumerator LoadUnseen(string sceneName)
    {
        yield return Scenes.LoadInBackground(sceneName);
        yield return Wait.Frame; // The mode starts in the scene's first frame.
        OnLoadFinish();
    }

    /// <summary>For scripts, which prepare their fights themselves.</summary>
    public void StartTutorialGame(string sceneName)
    {
        UseDefaultTime();
        StartRoutine(LoadScene(sceneName));
    }

    void UseDefaultTime() => TimeLimit = TimeLimit == 0 ? DefaultTimeLimit : TimeLimit;

    public IEnumerator LoadScene(string sceneName)
    {
        yield return Scenes.LoadInBackground(sceneName);
        UI.Interface.StartGame(null);
    }

    /// <summary>Called when the fight becomes visible.</summary>
    public void OnLoadFinish() => MapInfo?.OnGameReady();

    public void ActivateGame()
    {
        UIInterface.OnLoadFinish();
        Client.EventMgr.SendEvent(EventEnum.GameScene_Start, Mode, MapData!.MapID);
        if (MapInfo!.CanAutoFight && GetAutoFightFunc is null or { Unlocked: true })
            UIInterface.ToggleAutoAttack(IsAutoFight);
    }

    public GameReward? OnKillEnemy(EnemyDef enemy) => MapInfo?.OnKillEnemy(enemy);

    /// <summary>Shows the victory when the server has agreed, unless the player has left meanwhile.</summary>
    /// <param name="clearRank">The stars.</param>
    public void GameWin(int clearRank, bool notHurt, Action<bool>? onDone) => Win("游戏胜利!!!", clearRank, notHurt, UI.Interface.ShowVictory, onDone);

    /// <summary>Reports one win in a series of automatic fights, without showing the victory screen.</summary>
    public void AutoFightGameWin(int clearRank, bool notHurt, Action<bool>? onDone) =>
        Win("自动战斗游戏胜利!!!", clearRank, notHurt, RefreshBoard, onDone);

    static void RefreshBoard()
    {
        AdventurePlayBoard.instance?.InitInfo();
    }

    void Win(string note, int clearRank, bool notHurt, Action show, Action<bool>? onDone)
    {
        if (Client.Config.IsLogEnable)
            Log.Info(note);
        (GameInfo.ClearRank, GameInfo.NotHurt) = (clearRank, notHurt);
        var map = MapInfo!;
        map.GameWin(agreed =>
        {
            if (MapInfo == map)
                ShowResult(agreed, clearRank, show);
            onDone?.Invoke(agreed);
        });
    }

    /// <summary>A fight between players has no way out but its result, so the player leaves it when the server does not accept that.</summary>
    void ShowResult(bool agreed, int clearRank, Action show)
    {
        if (agreed)
        {
            SendEnd(clearRank);
            show();
        }
        else if (Pvp)
            UI.Interface.LeaveUndecided();
    }

    void SendEnd(int clearRank) => Client.EventMgr.SendEvent(EventEnum.GameScene_End, Mode, MapData!.MapID, clearRank);

    public void GameFail()
    {
        var map = MapInfo!;
        map.GameFail(agreed =>
        {
            if (MapInfo == map)
                ShowResult(agreed, 0, UI.Interface.ShowDefeat);
        });
    }

    /// <summary>Does not wait for the server's reply.</summary>
    public void GameTimeUp()
    {
        MapInfo!.GameFail(null);
        UI.Interface.ShowTimeUp();
    }

    public void CloseGame(string? sceneName)
    {
        CloseMap();
        Scenes.Halt();
        UI.Interface.LoadSceneAsync(sceneName ?? "EmptyScene");
    }

    public void CloseMap()
    {
        MapInfo!.CloseGame();
        Mode = GameMode.None;
        GameInfo.ResetAll();
        Forget();
        UIInterface.OnCloseGame();
    }

    void Forget()
    {
        MapInfo = null;
        IsOnline = false;
        TimeLimit = 0;
        EnemyArtifact = null;
    }

    public ArtifactInfo? GetAllyArtifact(CharacterUnion union) => union switch
    {
        CharacterUnion.Union_2 => Client.Me.Artifact,
        CharacterUnion.Union_4 => EnemyArtifact,
        _ => null,
    };

    public override void InitData(DbAccess db)
    {
        SkillRate = Factor("SkillRate");
        Critical = Factor("Critical");
        Crirical_a = Factor("Critical_a");
        Crirical_b = Factor("Critical_b");
        DeArmor = Factor("DeArmor");
        DeControl = Factor("DeControl");
        DeDamage = Factor("DeDamage");
        DeDebuff = Factor("DeDebuff");
        Dodge = Factor("Dodge");
        Hit = Factor("Hit");
        Vampirism = Factor("Vampirism");
        Tough = Factor("Tough");
        Restraint = Factor("Restraint");

        foreach (var row in db.Rows("RadicalBuff"))
        {
            var mode = (GameMode)row.GetValue<int>("Mode");
            if (!RadicalBuff.TryGetValue(mode, out var skills))
                RadicalBuff.Add(mode, skills = []);
            skills.Add(new(row.GetValue<int>("SkillID")) { Level = row.GetValue<int>("Level") });
        }

        static float Factor(string name) => Client.System.GetMiscValue<float>("Game." + name);
    }

    public override void InitInfo(JObject json) => gameSetting = CacheFile.Read(SettingFile, out var text) ? JObject.OptParse(text) : new();

    public override void ResetInfo()
    {
        MapInfo?.CloseGame();
        Mode = GameMode.None;
        GameInfo = new();
        Forget();
    }
}
