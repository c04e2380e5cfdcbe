using System.Collections;

namespace Game;

/// <summary>
/// The campaign mode. The heroes walk endlessly from area to area, where a wave wakes once all have arrived; these waves cannot hurt
/// them. When the player asks for it, the next wave is the stage's boss. That fight can be lost, and its result is reported to the
/// server.
/// </summary>
public class GameModeCampaign : GameModeBase
{
    /// <summary>The enemies of finished waves, whose bodies stay until the next fight.</summary>
    public readonly List<Enemy> LastWaveEe = [];
    public List<Enemy> WaveEnemies = [];
    public readonly List<float> QarnCameraCacheDatas = [];
    public int CurrentWave = -1;
    public CampaignInfo? CampaignInfo;

    RoadLineDef roadLine = null!;

    // The heroes' destination, current area and previous area.
    int destinationID = -1, currentAreaID = -1, lastPoint = -1;

    int levelStar = 3;
    bool notHurt = true;

    // Whether the player has asked for the boss, and whether that fight has begun.
    bool isFightBoss, isFightingBoss;
    int teamBattlePoint;
    bool isHold;
    double resumeTime;
    bool autoResume;
    Routine? waking;

    /// <summary>Null unless a campaign fight is running.</summary>
    public static GameModeCampaign? Ins => GameManager.ins ? GameManager.ins.gameModeBase as GameModeCampaign : null;

    public CampaignGameState State { get; private set; }
    public static ICampaignUI? uiInterface => gameUIInterface as ICampaignUI;

    /// <summary>Whether a boss fight is requested or under way.</summary>
    public bool IsFightingBoss { get => isFightBoss; set => isFightBoss = value; }

    /// <summary>The idle fight runs all day.</summary>
    public override bool IsQuiet => !isFightingBoss;

    static TeamInfo Team => Client.Campaign.Team;
    Place Area(int id) => roadLine.roadLineEnemys[id].Place;

    public override void OnWake()
    {
        if (GameModeCampaignCamera.Ins)
            GameModeCampaignCamera.Ins.Active = true;
        if (HighLightCamera.ins)
            HighLightCamera.ins.Enable = true;
        Client.EventMgr.AddListener(EventEnum.Game_Campaign_Start, OnNextCampaign);
    }

    public override void OnTeardown()
    {
        gameManager.StopRoutine();
        Client.EventMgr.RemoveListener(EventEnum.Game_Campaign_Start, OnNextCampaign);
    }

    public override void OnModeStart()
    {
        roadLine = RoadLineManager.ins.roadLineDefs;
        foreach (var area in roadLine.roadLineEnemys)
        {
            area.HeroEnter += OnHeroArrive;
            area.HeroOut += OnHeroLeave;
        }
        DamageStatis = new();
        GameEvent.Ins.OnCharacterDead += OnCharacterDead;
        RefreshEnemyInfo();
        currentAreaID = GameUI.UIInfo.IsFirstGuide ? 2 : RandomStream.Rules.Range(0, roadLine.roadLineNodes.Count - 1);
        teamBattlePoint = Team.TotalBattlePoint;
        SpawnHeroes();
        Search();
        // The screen that shows the fight, or the city that covers it, may be older than this scene.
        gameManager.ShowGame(GameUI.GameUIInterface.IsInGameSight);
    }

    /// <summary>The player has chosen another stage, so the next wave comes from there.</summary>
    public void OnNextCampaign(EventEnum Event, object[] args) => RefreshEnemyInfo();

    public void RefreshEnemyInfo()
    {
        CampaignInfo = Client.Game.MapInfo as CampaignInfo;
        var names = new List<string>();
        foreach (var group in Client.Game.MapInfo!.LevelData!.EnemyGroups)
            foreach (var enemy in group.Enemys)
                names.Add(enemy.HeroData.Data.Prefab);
        CharacterManager.Ins.LoadPreloadPrefabs(names);
    }

    /// <summary>Spawns the whole team at the heroes' current location.</summary>
    public void SpawnHeroes()
    {
        for (var i = 0; i < Hero.HeroList.Count; i++)
            Hero.HeroList[i] = null;
        for (var i = 0; i < Team.Heros.Count; i++)
            if (Team.Heros[i] is { } info)
                SpawnHero(info, i);
    }

    void SpawnHero(HeroInfo info, int slot)
    {
        var (area, prefab) = (Area(currentAreaID), info.Data.Data.Prefab);
        CharacterManager.Ins.LoadPreloadPrefabs([prefab]);
        var hero = Hero.CreateHero(CharacterManager.Ins.InsCharacterFromPreload(prefab, Hero.GetPositionByType(area, slot), area.Rotation), info, slot);
        hero.characterHealth.isNeverHurt = true;
        HideLife(hero);
    }

    static void HideLife(Hero hero)
    {
        if (hero.characterHealth.hud)
            hero.characterHealth.hud.HideHud();
    }

    /// <summary>Starts walking towards the next wave.</summary>
    public void Search()
    {
        gameManager.StopRoutine(waking);
        RoadLineManager.ins.OpenAllDoor();
        foreach (var hero in Hero.HeroList)
        {
            if (!hero)
                continue;
            if (hero.characterState.IsCurrentState(CharacterFSM.State.Skill))
                hero.characterState.ProcessEvent(CharacterFSM.Event.Skill_end);
            hero.characterControl.ChangeMoveSpeed(hero.info!.Data.Data.MoveSpeed, true, 0);
            hero.characterBuff.RemoveDebuff();
            hero.characterControl.agent.Areas = -1;
            hero.Gethered = false;
        }
        Hero.SetGetherIndex([]);
        State = CampaignGameState.Search;
        HeroSpatrol();
        SpawnEnemy();
    }

    public void HeroSpatrol()
    {
        destinationID = RandomRoadlineEnemy();
        CheckFindPath();
    }

    /// <summary>Picks a neighbouring area, turning back only at a dead end.</summary>
    public int RandomRoadlineEnemy()
    {
        var ways = new List<int>();
        foreach (var area in roadLine.roadLineNodes[currentAreaID].libNodes)
            if (area.ID != lastPoint)
                ways.Add(area.ID);
        var next = ways.Count > 0 ? ways[RandomStream.Rules.Range(0, ways.Count)] : lastPoint;
        if (next == currentAreaID)
            Log.Error($"roadlineNode {next}Error");
        lastPoint = currentAreaID;
        return next;
    }

    /// <summary>
    /// The first living hero leads and the others follow in formation. Once the leader has arrived, they take their positions in the
    /// area.
    /// </summary>
    public void CheckFindPath()
    {
        var destination = Area(destinationID);
        Hero? leader = null;
        foreach (var hero in Hero.HeroList)
        {
            if (!hero || !hero.characterHealth.isAlive)
                continue;
            if (!leader)
            {
                leader = hero;
                Walk(hero, destination.Position);
            }
            else
                Walk(hero, Hero.GetPositionByType(hero.Gethered ? destination : leader.transform, hero.GetherIndex));
        }
    }

    static bool IsAt(Hero hero, Vector3 place) =>
        Vector3.Distance(hero.transform.Position, place) <= hero.characterControl.agent.StoppingDistance + hero.characterControl.StopCheckDis;

    internal static void Walk(Hero hero, Vector3 to)
    {
        const float aside = .5f;
        var control = hero.characterControl;
        if (IsAt(hero, to))
            return;
        if (!hero.characterState.IsCurrentState(CharacterFSM.State.Run))
            hero.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, to);
        else if (Vector3.Distance(control.agent.Destination, to) > aside)
            control.MoveWithPathFind(to); // Changes the destination without stopping.
    }

    public override void OnFrame()
    {
        if (autoResume && Time.RealNow >= resumeTime)
            ResumeGame();
        if (State == CampaignGameState.Search && !isHold)
            CheckFindPath();
        if (State == CampaignGameState.Search)
            FightWhenGathered();
    }

    /// <summary>Spawns the next wave, asleep, at the heroes' destination.</summary>
    public void SpawnEnemy()
    {
        LastWaveEe.AddRange(WaveEnemies);
        if (Hero.CurrentAliveLeader is var leader && leader)
            Watch(leader);
        Boss.OnBossComAdd += DealWithBoss;
        SetCurrentBatchEnemy(roadLine.roadLineEnemys[destinationID].SpawnEnemy([.. CampaignInfo!.WaveInfo!.WaveEnemyDefs]), CurrentWave);
        Boss.OnBossComAdd -= DealWithBoss;
    }

    internal static void Watch(CharacterCom hero)
    {
        if (QarnCamera.Instance)
            QarnCamera.Instance.SetTarget(hero, false);
        if (ProjectorShadow.Ins)
            ProjectorShadow.Ins.SetTarget(hero.transform);
    }

    public void SetCurrentBatchEnemy(List<Enemy> enemies, int batch)
    {
        WaveEnemies = enemies;
        foreach (var enemy in enemies)
        {
            enemy.transform.Rotation = Quaternion.Looking(Area(destinationID).Position - enemy.transform.Position); // The enemy faces the spot where the heroes will stand.
            enemy.characterControl.agent.Areas = 1;
            enemy.characterAi.AutoFindPath = enemy.characterAi.AutoUseSkill = true;
            if (enemy.enemyDef!.BossType == BossType.Normal)
                enemy.characterAttack.ExtraBeCritical = .5f;
        }
        Client.EventMgr.SendEvent(EventEnum.GameScene_CreateMonsters, Client.Game.Mode, Client.Game.MapData!.MapID, batch,
            enemies.Select(enemy => enemy.transform).ToArray());
    }

    /// <summary>Gives the newly spawned boss full life and shows it on the screen.</summary>
    public void DealWithBoss()
    {
        var boss = Boss.bossList[^1];
        boss.characterHealth.SetHPSafe(boss.characterHealth.HPMax);
        uiInterface?.ShowBossHP(boss.EnmeyCom!.enemyDef!, boss.characterHealth);
    }

    public void OnHeroArrive(Hero Hero, RoadLineEnemys roadLine)
    {
        currentAreaID = roadLine.ID;
        if (roadLine.ID != destinationID || State != CampaignGameState.Search)
            return;
        Hero.characterControl.ChangeMoveSpeed(Hero.info!.Data.Data.MoveSpeed * .6f, true, 1);
        foreach (var hero in GetAliveHero())
            hero.Gethered = true;
    }

    /// <summary>Goes by where the heroes stand: a count of arrivals goes wrong when a straggler brushes another area.</summary>
    void FightWhenGathered()
    {
        const float bodyRadius = .5f;
        var area = roadLine.roadLineEnemys[destinationID];
        var anyone = false;
        foreach (var hero in Hero.HeroList)
        {
            if (!hero || !hero.characterHealth.isAlive)
                continue;
            // A place at the rim lets its hero stop just outside the area.
            if (Vector3.Distance(hero.transform.Position, area.Place.Position) > area.AreanCollider.Radius + bodyRadius
                && !IsAt(hero, Hero.GetPositionByType(area.Place, hero.GetherIndex)))
                return;
            anyone = true;
        }
        if (!anyone)
            return;
        currentAreaID = destinationID;
        gameManager.NotInBattle = false;
        waking = StartRoutine(EnemiesAndHeroStartFight());
    }

    public void OnHeroLeave(Hero hero, RoadLineEnemys roadLine) { }

    /// <summary>Wakes the enemies one after the other, then lets everybody fight.</summary>
    public IEnumerator EnemiesAndHeroStartFight()
    {
        ClearBattlefield();
        State = CampaignGameState.Fight;
        if (isFightBoss)
            foreach (var hero in GetAliveHero())
                hero.characterAi.Active = hero.characterAttack.Active = false;
        var wave = WaveEnemies;
        var isBoss = false;
        for (var i = 0; i < wave.Count; i++)
        {
            var enemy = wave[i];
            enemy.Appear(i, gameManager.IsShow);
            isBoss |= enemy.enemyDef is { BossType: BossType.Elite, AppearMode: not AppearMode.AppearWithSmoke };
            enemy.characterAi.Active = enemy.characterAttack.Active = false;
            yield return Wait.Seconds(.2f);
            if (isBoss && gameManager.IsShow && !Client.Campaign.IsVipAutoFightBoss)
                yield return Wait.Seconds(ShowArrival(enemy));
        }

        for (var i = 0; i < Hero.HeroList.Count; i++)
            if (Hero.HeroList[i] is var hero && hero)
                Ready(hero, i);
        DealWithFightBoss(isBoss);
        isFightingBoss = isBoss;
        if (isBoss)
            DamageStatis!.Restart();
        uiInterface?.EnemyAndHeroInfo(wave, Hero.HeroList);
        Client.EventMgr.SendEvent(EventEnum.GameScene_StartWave, Client.Game.Mode, Client.Game.MapData!.MapID, currentAreaID);

        foreach (var enemy in wave)
        {
            enemy.characterAi.Active = enemy.characterAttack.Active = true;
            if (enemy.enemyDef!.BossType != BossType.Normal)
                enemy.characterBuff.BuffSpecialSkillImmunity.Start(-1, BuffSpecialSkillImmunity.BossIcon);
            if (isFightBoss && !isBoss)
                enemy.characterHealth.Suicide();
        }
    }

    /// <summary>Shows a great demon from near, who makes the ground shake. Returns how long this takes.</summary>
    static float ShowArrival(Enemy boss)
    {
        const float seconds = 1.1f;
        FightFraming.CloseIn(boss, seconds);
        boss.characterState.animator.Fade("show", .1f);
        CameraShake.ShakeAll(6, new(1, 1), Vector3.Zero, .08f, 40, .2f);
        return seconds;
    }

    /// <summary>Readies a hero for the fight, reviving it if necessary.</summary>
    void Ready(Hero hero, int slot)
    {
        if (!hero.characterHealth.isAlive)
        {
            hero.Object.Destroy();
            SpawnHero(Team.Heros[slot] ?? hero.info!, slot);
            return;
        }
        const float near = 3;
        var comes = hero.characterState.IsCurrentState(CharacterFSM.State.Run);
        hero.characterControl.agent.Areas = 1;
        hero.characterControl.Stop();
        hero.characterControl.agent.ForgetPath(); // Otherwise the hero would keep sliding while attacking.
        hero.characterControl.Continue();
        if (comes && hero.characterAttack.attackRadius > near) // Ranged heroes move to their position first.
            hero.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, Hero.GetPositionByType(Area(destinationID), hero.GetherIndex));
        hero.characterAi.Active = true;
        hero.characterAi.AutoFindPath = hero.characterAi.AutoAvoidSkill = true;
        hero.characterAi.AutoUseSkill = !isFightBoss || gameManager.AutoUseSkill;
        hero.characterAttack.Active = true;
    }

    public void ClearBattlefield()
    {
        Destroy(LastWaveEe);
        LastWaveEe.Clear();
    }

    internal static void Destroy<T>(List<T> fighters) where T : CharacterCom?
    {
        foreach (var fighter in fighters)
            if (fighter)
                fighter.Object.Destroy();
    }

    public void OnCharacterDead(CharacterKind type, CharacterCom characterCom, CharacterCom? murderer)
    {
        if (type == CharacterKind.Hero)
            OnHeroDead(characterCom, murderer);
        else if (type == CharacterKind.Enemy)
            OnEnemyDead(characterCom, murderer);
    }

    public void OnEnemyDead(CharacterCom e, CharacterCom? murderer)
    {
        if (e is not Enemy || WaveEnemies.Count == 0)
            return;
        foreach (var enemy in WaveEnemies)
            if (enemy.characterHealth.HP > 0)
                return;
        gameManager.NotInBattle = true;
        var wasBoss = isFightingBoss;
        RoundFinsh(true);
        if (!wasBoss)
            Search();
    }

    public void OnHeroDead(CharacterCom c, CharacterCom? murderer)
    {
        if (gameManager.gameIsOver)
            return;
        (levelStar, notHurt) = (2, false);
        if (c != Hero.currentControledHero)
            return;
        if (Hero.CurrentAliveLeader is var next && next)
        {
            next.SetControled();
            Watch(next);
            (uiInterface as IGameUI)?.SelectHero(next.index);
            return;
        }
        levelStar = 0;
        RoundFinsh(false);
    }

    /// <summary>Called when a wave or the heroes are defeated.</summary>
    public void RoundFinsh(bool isWin)
    {
        Client.EventMgr.SendEvent(EventEnum.GameScene_EndWave, Client.Game.Mode, Client.Game.MapData!.MapID, isWin);
        roadLine.roadLineEnemys[destinationID].ClearContainHeroes();
        if (!isFightingBoss)
            return;
        PlayEnding(isWin);
        CampaignInfo!.WaveInfo!.InitInfo(false);
        StartRoutine(AfterStoryRoundFinish(isWin));
        isFightBoss = isFightingBoss = false;
        DealWithFightBoss(false);
    }

    /// <summary>Reports the result of the boss fight once its last blow was seen, and goes on.</summary>
    public IEnumerator AfterStoryRoundFinish(bool isWin)
    {
        while (gameManager.holdGame)
            yield return Wait.Frame;
        yield return Wait.Seconds(gameManager.delayTime);
        if (isWin)
        {
            Search();
            if (Client.Campaign.IsVipAutoFightBoss)
                Client.Game.AutoFightGameWin(levelStar, notHurt, null);
            else
                Client.Game.GameWin(levelStar, notHurt, null);
            RecoverHero();
            yield break;
        }
        Client.Game.GameFail();
        yield return Wait.Seconds(2);
        if (QarnLuminanceHolder.ins)
            QarnLuminanceHolder.ins.DisableEffect();
        Destroy(WaveEnemies);
        Destroy(Hero.HeroList);
        WaveEnemies = [];
        SpawnHeroes();
        Search();
    }

    /// <summary>Abandons the current wave and heads for the boss.</summary>
    /// <param name="onDone">Never called.</param>
    public void FightBoss(Action<bool>? onDone, bool isMaze)
    {
        if (!isFightBoss)
        {
            (levelStar, notHurt) = (3, true);
            LeaveWave();
            isFightBoss = true;
        }
        Search();
    }

    /// <summary>Kills the enemies who are awake and removes the others: one still in its smoke would wake behind the heroes and hold them.</summary>
    void LeaveWave()
    {
        var wave = WaveEnemies;
        WaveEnemies = []; // Their deaths must not end the wave a second time.
        KillAll(wave);
        foreach (var enemy in wave)
            if (enemy.characterHealth.isAlive)
                enemy.Object.Destroy();
            else
                LastWaveEe.Add(enemy);
        if (State != CampaignGameState.Fight)
            return;
        gameManager.NotInBattle = true;
        RoundFinsh(true);
    }

    /// <summary>Gives up a fight against the boss.</summary>
    public void Fail()
    {
        if (!isFightBoss)
            return;
        // The boss may still be waking; the defeat counts all the same.
        gameManager.StopRoutine(waking);
        isFightingBoss = true;
        KillAll(Hero.HeroList);
    }

    /// <summary>Kills them, even those who could survive a deadly hit.</summary>
    internal static void KillAll<T>(List<T> fighters) where T : CharacterCom?
    {
        foreach (var fighter in fighters)
        {
            if (!fighter || !fighter.Object.Active || !fighter.characterHealth.isAlive)
                continue;
            fighter.characterHealth.doPreDeath = null;
            fighter.characterHealth.Suicide();
        }
    }

    /// <summary>Only bosses can hurt the heroes. The screen shows their life.</summary>
    public void DealWithFightBoss(bool isBoss)
    {
        foreach (var hero in Hero.HeroList)
        {
            if (!hero)
                continue;
            hero.characterHealth.isNeverHurt = !isBoss;
            HideLife(hero);
        }
    }

    /// <summary>Drops a potion for each hero who lives.</summary>
    public void RecoverHero()
    {
        foreach (var hero in GetAliveHero())
            PotionHp.Spawn(Area(currentAreaID).Position, hero, true);
    }

    public List<Hero> GetAliveHero() => Heroes(alive: true);
    public List<Hero> GetAllDeadHeroes() => Heroes(alive: false);

    internal static List<Hero> Heroes(bool alive)
    {
        var found = new List<Hero>();
        foreach (var hero in Hero.HeroList)
            if (hero && hero.characterHealth.isAlive == alive)
                found.Add(hero);
        return found;
    }

    /// <summary>Moves the camera closer and steeper until <see cref="ResumeCameraAngle"/>.</summary>
    public void SetCameraAngle()
    {
        var camera = QarnCamera.Instance;
        QarnCameraCacheDatas.Clear();
        QarnCameraCacheDatas.AddRange([camera.Height, camera.RotOffset.X, camera.RotOffset.Y, camera.Distance, camera.FollowOffset]);
        (camera.Height, camera.Distance, camera.FollowOffset) = (7, 7, -1);
        camera.RotOffset = new(52, 0);
        if (FitGameCameraPixelRect.instance)
            FitGameCameraPixelRect.instance.EnableFullRect();
    }

    public void ResumeCameraAngle()
    {
        var (camera, saved) = (QarnCamera.Instance, QarnCameraCacheDatas);
        if (!camera || saved.Count == 0)
            return;
        (camera.Height, camera.Distance, camera.FollowOffset) = (saved[0], saved[3], saved[4]);
        camera.RotOffset = new(saved[1], saved[2]);
        camera.IsGuide = true;
        if (FitGameCameraPixelRect.instance)
            FitGameCameraPixelRect.instance.DisableFullRect();
    }

    public void ResumeCaremaMode() => QarnCamera.Instance.IsGuide = false;

    public override void PauseGame() => Time.Scale = 0;

    public override void ResumeGame()
    {
        autoResume = false;
        Time.Scale = gameManager.TimeScale;
    }

    /// <param name="time">Real seconds after which the fight resumes.</param>
    public void PauseGameAutoResume(float time)
    {
        (autoResume, resumeTime) = (true, Time.RealNow + time);
        PauseGame();
    }

    public override void HoldGame()
    {
        isHold = true;
        foreach (var hero in Hero.HeroList)
            if (hero)
            {
                hero.characterControl.DisableAgent();
                hero.characterState.Hold();
            }
    }

    public override void ResumeHoldGame()
    {
        foreach (var hero in Hero.HeroList)
            if (hero && hero.characterHealth.isAlive)
            {
                hero.characterControl.EnableAgent();
                hero.characterState.UnHold();
            }
        isHold = false;
    }

    public override void OnLoadFinish() => gameManager.OnStartGame();

    public override void OnStartGame()
    {
        gameManager.gameStarted = true;
        gameManager.ResumeHoldGame();
    }

    /// <summary>The team may have become stronger while the fight was off screen.</summary>
    public override void OnEnterGameSight()
    {
        if (Team.TotalBattlePoint == teamBattlePoint)
            return;
        teamBattlePoint = Team.TotalBattlePoint;
        OnHeroAttrChange(0);
    }

    public override void OnHeroAttrChange(int ID)
    {
        foreach (var hero in Hero.HeroList)
        {
            if (!hero || ID != 0 && hero.info!.Data.ID != ID)
                continue;
            hero.OnHeroAttrChange(true);
            if (!isFightingBoss)
                HideLife(hero);
        }
    }
}
