namespace Game;

/// <summary>What the fights against another player's team share: both sides fight by themselves until one is dead or the time is up.</summary>
/// <typeparam name="T">The kind of the opposing characters.</typeparam>
public abstract class GameModePvp<T> : GameModeBase where T : Opponent
{
    const float RunSpeed = 7;

    const int FramesPerGauge = 10;
    protected const int AllStars = 3;

    public IArenaUI? uiInterface;
    public List<T> enemies = [];
    /// <summary>The life that each side has brought into the fight.</summary>
    public float herosHpTotal;
    public float enemiesHpTotal;

    protected static TeamInfo Team => Client.Game.GameInfo.Team!;

    internal override IEnumerable<CharacterCom> Opponents => enemies;

    protected static EnemyDef[] EnemyDefs => Client.Game.MapInfo!.LevelData!.EnemyGroups[0].Enemys;

    protected override IEnumerable<HeroInfo> TeamOf(bool isOurs) => (isOurs ? Team.Heros : EnemyDefs.Select(static enemy => enemy.HeroInfo)).OfType<HeroInfo>();

    protected abstract float TimeLimit { get; }

    /// <summary>The share of its life that each side has left.</summary>
    protected virtual float HeroesLeft => herosHpTotal > 0 ? CalcHpTotal(Hero.HeroList) / herosHpTotal : 0;
    protected virtual float EnemiesLeft => enemiesHpTotal > 0 ? CalcHpTotal(enemies) / enemiesHpTotal : 0;

    protected abstract void SpawnTeams();

    protected abstract void OnHeroDead(CharacterCom com, CharacterCom? murderer);

    protected abstract void OnEnemyDead(T enemy, CharacterCom? murderer);

    public override void OnWake() => uiInterface = gameUIInterface as IArenaUI;

    public override void OnModeStart()
    {
        DamageStatis = new();
        gameManager.AreaTime = TimeLimit;
        GameEvent.Ins.OnCharacterDead += OnCharacterDead;
        var fighters = EnemyDefs.Select(enemy => enemy.HeroInfo).Concat(Team.Heros).OfType<HeroInfo>();
        CharacterManager.Ins.LoadPreloadPrefabs([.. fighters.Select(hero => hero.Data.Data.Prefab).Distinct()]);
        gameManager.AutoUseSkill = true;
        SpawnTeams();
        if (QarnCamera.Instance)
            QarnCamera.Instance.Cam.Active = true;
        PlayerController.instance?.Active = false;
        herosHpTotal = CalcHpTotal(Hero.HeroList);
        enemiesHpTotal = CalcHpTotal(enemies);
        // The screen is older than the scene, so the manager has not heard that it is shown.
        gameManager.ShowGame(true);
        if (!gameManager.gameStarted)
            gameManager.PauseTimer();
    }

    /// <summary>Spawns the heroes of the first slots, who run in faster than they usually move.</summary>
    protected static void SpawnHeroes(int slots)
    {
        foreach (var hero in Party.Enter(Team, ArenaSpawn.Ins.playerSpawn, slots))
            hero.characterControl.RunAt(RunSpeed);
    }

    public static float CalcHpTotal(IReadOnlyList<CharacterCom?> characterComs)
    {
        var total = 0f;
        for (var i = 0; i < characterComs.Count; i++)
            if (characterComs[i] is var character && character && character.characterHealth.HP > 0)
                total += character.characterHealth.HP;
        return total;
    }

    public override void OnFrame()
    {
        // The fighters were not registered yet when the mode started.
        if (!gameManager.gameStarted && !gameManager.holdGame)
            gameManager.HoldGame();
        if (gameManager.NotInBattle && SidesHaveMet())
            gameManager.NotInBattle = false;
        if (Time.Step % FramesPerGauge != 0)
            return;
        uiInterface?.SetHpLeftMe(HeroesLeft);
        uiInterface?.SetHpLeftEnemy(EnemiesLeft);
    }

    /// <summary>Only the leading hero counts.</summary>
    bool SidesHaveMet()
    {
        var hero = Hero.CurrentAliveLeader;
        if (!hero)
            return false;
        foreach (var enemy in enemies)
            if (enemy && (hero.characterAttack.CanReach(enemy) || enemy.characterAttack.CanReach(hero)))
                return true;
        return false;
    }

    public void OnCharacterDead(CharacterKind type, CharacterCom c, CharacterCom? murderer)
    {
        if (type == CharacterKind.Hero)
            OnHeroDead(c, murderer);
        else if (c is T enemy)
            OnEnemyDead(enemy, murderer);
    }

    /// <summary>Hands the lead from a fallen leader to the next living hero and returns him. The fight is lost when nobody lives.</summary>
    protected Hero? PassControl(CharacterCom fallen)
    {
        var next = Hero.CurrentAliveLeader;
        if (!next)
            gameManager.GameFail();
        if (!next || fallen != Hero.currentControledHero)
            return null;
        next.SetControled();
        return next;
    }

    /// <summary>All have come onto the court before the fight begins.</summary>
    public override void OnLoadFinish()
    {
        const float start = .7f;
        gameManager.CallLater(gameManager.OnStartGame, start);
    }

    public override void GameWin(CharacterCom? c) => TellEnd(isWon: true);
    public override void GameFail() => TellEnd(isWon: false);

    public override void GameWinDelay() => Client.Game.GameWin(AllStars, true, null);

    public override void GameFailDelay() => Client.Game.GameFail();

    public override void GameTimeUpDelay() => Client.Game.GameTimeUp();
}
