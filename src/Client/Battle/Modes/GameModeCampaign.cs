using System.Collections;

namespace Game;

/// <summary>
/// The campaign mode. The heroes walk endlessly from area to area, where a wave wakes once all have arrived; these waves cannot hurt
/// them. When the player asks for it, the next wave is the stage's boss. That fight can be lost, and its result is reported to the
/// server.
/// </summary>
public partial class GameModeCampaign : MarchMode
{
    public readonly List<float> QarnCameraCacheDatas = [];
    public int CurrentWave = -1;
    public CampaignInfo? CampaignInfo;

    Wanderers wanderers = null!;
    int levelStar = 3;
    bool notHurt = true;
    bool isHold;

    /// <summary>Lets the heroes go on when they have rejoiced over the last wave.</summary>
    DelayedCall? goingOn;

    Routine? resuming;

    /// <summary>Null unless a campaign fight is running.</summary>
    public static GameModeCampaign? Ins => GameManager.ins ? GameManager.ins.gameModeBase as GameModeCampaign : null;

    protected override TeamInfo Team => Client.Campaign.Team;

    public override void OnWake()
    {
        Client.EventMgr.AddListener(EventEnum.Game_Campaign_Start, OnNextCampaign);
    }

    public override void OnTeardown()
    {
        base.OnTeardown();
        Client.EventMgr.RemoveListener(EventEnum.Game_Campaign_Start, OnNextCampaign);
    }

    public override void OnModeStart()
    {
        TakeRoad();
        DamageStatis = new(bossFight);
        GameEvent.Ins.OnCharacterDead += OnCharacterDead;
        RefreshEnemyInfo();
        currentAreaID = GameUI.UIInfo.IsFirstGuide ? 2 : RandomStream.Rules.Range(0, roadLine.roadLineNodes.Count - 1);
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
        wanderers = new(CampaignInfo!);
        names.AddRange(wanderers.Prefabs);
        CharacterManager.Ins.LoadPreloadPrefabs(names);
    }

    /// <summary>Spawns the whole team at the heroes' current location.</summary>
    public void SpawnHeroes()
    {
        foreach (var hero in Party.Enter(Team, Area(currentAreaID), stays: true))
            Shield(hero);
    }

    static void Shield(Hero hero)
    {
        hero.characterHealth.isNeverHurt = true;
        hero.characterHealth.Warded = hero.characterRenderer.WardOff;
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
        goingOn?.Cancel();
        BreakUp();
        State = CampaignGameState.Search;
        foreach (var hero in GetAliveHero())
            hero.Gethered = false;
        HeroSpatrol();
        SpawnEnemy();
    }

    public void HeroSpatrol()
    {
        destinationID = RandomRoadlineEnemy();
        foreach (var hero in GetAliveHero()) // The others find their places behind the one who leads.
            hero.transform.Rotation = Quaternion.Looking((Area(destinationID).Position - hero.transform.Position) with { Y = 0 });
        CheckFindPath();
    }

    /// <summary>Picks a neighbouring area, turning back only at a dead end.</summary>
    public int RandomRoadlineEnemy()
    {
        var ways = new List<int>();
        foreach (var area in roadLine.roadLineNodes[currentAreaID].libNodes)
            if (area.ID != lastPoint)
                ways.Add(area.ID);
        return GoTo(ways.Count > 0 ? ways[RandomStream.Rules.Range(0, ways.Count)] : lastPoint);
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
                Party.Walk(hero, destination.Position);
                if (!hero.Gethered)
                    AwaitOthers(hero);
            }
            else
                Party.Walk(hero, hero.Gethered ? Hero.GetPositionByType(destination, hero.GetherIndex) : PlaceBehind(leader, hero));
        }
    }

    public override void OnFrame()
    {
        if (State == CampaignGameState.Search && !isHold)
            CheckFindPath();
        if (State == CampaignGameState.Search)
            FightWhenGathered();
    }

    /// <summary>Spawns the next wave, asleep, at the heroes' destination.</summary>
    public void SpawnEnemy()
    {
        LeaveBodies();
        CampaignInfo!.WaveInfo!.SetWaveEnemy();
        Boss.OnBossComAdd += DealWithBoss;
        SetCurrentBatchEnemy(Destination.SpawnEnemy(wanderers.Join(CampaignInfo.WaveInfo.WaveEnemyDefs)), CurrentWave);
        Boss.OnBossComAdd -= DealWithBoss;
    }

    public override void SetCurrentBatchEnemy(List<Enemy> enemies, int batch)
    {
        foreach (var enemy in enemies.Where(enemy => enemy.enemyDef!.BossType == BossType.Normal))
            enemy.characterAttack.ExtraBeCritical = .5f;
        if (!isFightBoss && enemies.Count > 0)
        {
            var leader = enemies.MaxBy(static enemy => enemy.characterRenderer.Stature)!;
            leader.LeadWave();
            enemies.Remove(leader);
            enemies.Insert(0, leader); // He comes first.
        }
        base.SetCurrentBatchEnemy(enemies, batch);
    }

    public override void OnHeroArrive(Hero arrived, RoadLineEnemys point)
    {
        currentAreaID = point.ID;
        if (point.ID != destinationID || State != CampaignGameState.Search)
            return;
        arrived.characterControl.ChangeMoveSpeed(arrived.info!.Data.Data.MoveSpeed * .6f, true, 1);
        foreach (var hero in GetAliveHero())
            hero.Gethered = true;
    }

    /// <summary>Goes by where the heroes stand: a count of arrivals goes wrong when a straggler brushes another area.</summary>
    void FightWhenGathered()
    {
        const float bodyRadius = .5f;
        var area = Destination;
        var anyone = false;
        foreach (var hero in Hero.HeroList)
        {
            if (!hero || !hero.characterHealth.isAlive)
                continue;
            // A place at the rim lets its hero stop just outside the area.
            if (Vector3.Distance(hero.transform.Position, area.Place.Position) > area.AreanCollider.Radius + bodyRadius
                && !Party.IsAt(hero, Hero.GetPositionByType(area.Place, hero.GetherIndex)))
                return;
            anyone = true;
        }
        if (!anyone)
            return;
        currentAreaID = destinationID;
        gameManager.NotInBattle = false;
        waking = StartRoutine(EnemiesAndHeroStartFight());
    }

    /// <summary>Wakes the enemies one after the other, then lets everybody fight.</summary>
    public IEnumerator EnemiesAndHeroStartFight()
    {
        const float bossSeen = 1.6f;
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
            enemy.ActiveSelf();
            isBoss |= enemy.enemyDef!.BossType == BossType.Elite;
            enemy.characterAi.Active = enemy.characterAttack.Active = false;
            yield return Wait.Seconds(isBoss && !Client.Campaign.IsVipAutoFightBoss ? bossSeen : .2f);
        }

        for (var i = 0; i < Hero.HeroList.Count; i++)
            if (Hero.HeroList[i] is var hero && hero)
                Ready(hero, i);
        DealWithFightBoss(isBoss);
        isFightingBoss = isBoss;
        if (isBoss)
            DamageStatis!.Restart();
        uiInterface?.EnemyAndHeroInfo(wave, Hero.HeroList);
        Announce(EventEnum.GameScene_StartWave, currentAreaID);

        foreach (var enemy in wave)
        {
            enemy.characterAi.Active = enemy.characterAttack.Active = true;
            if (enemy.enemyDef!.BossType != BossType.Normal)
                enemy.characterBuff.BuffSpecialSkillImmunity.Start(-1, BuffSpecialSkillImmunity.BossIcon);
            if (isFightBoss && !isBoss)
                enemy.characterHealth.Suicide();
        }
    }

    /// <summary>Readies a hero for the fight, reviving it if necessary.</summary>
    void Ready(Hero hero, int slot)
    {
        if (!hero.characterHealth.isAlive)
        {
            hero.Object.Destroy();
            Shield(hero = Party.Spawn(Team.Heros[slot] ?? hero.info!, Area(currentAreaID), slot));
        }
        const float near = 3;
        var comes = hero.characterState.IsCurrentState(CharacterFSM.State.Run);
        hero.characterControl.agent.Areas = BattleGround.Courts;
        hero.characterControl.Stop();
        hero.characterControl.agent.ForgetPath(); // Otherwise the hero would keep sliding while attacking.
        hero.characterControl.Continue();
        if (comes && hero.characterAttack.attackRadius > near) // Ranged heroes move to their position first.
            hero.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, Hero.GetPositionByType(Area(destinationID), hero.GetherIndex));
        hero.characterAi.Active = true;
        hero.characterAi.AutoFindPath = true;
        hero.characterAi.AutoUseSkill = !isFightBoss || gameManager.AutoUseSkill;
        hero.characterAttack.Active = true;
    }

    public override void OnEnemyDead(Enemy dead, CharacterCom? murderer)
    {
        const float longestSkill = 2;
        if (WaveEnemies.Count == 0)
            return;
        foreach (var enemy in WaveEnemies)
            if (enemy.characterHealth.HP > 0)
                return;
        gameManager.NotInBattle = true;
        var wasBoss = isFightingBoss;
        RoundFinsh(true);
        if (wasBoss)
            return;
        Celebrate(longestSkill);
    }

    /// <summary>The heroes rest and go on. If a great skill has felled the last foe, it ends first.</summary>
    /// <param name="patience">The most seconds that they wait for that.</param>
    void Celebrate(float patience)
    {
        const float rest = 1.6f, pause = .1f;
        if (patience > 0 && GetAliveHero().Exists(static hero => hero.characterState.IsCurrentState(CharacterFSM.State.Skill)))
        {
            goingOn = gameManager.CallLater(() => Celebrate(patience - pause), pause);
            return;
        }
        goingOn = gameManager.CallLater(Search, rest);
    }

    public override void OnHeroDead(CharacterCom hero, CharacterCom? murderer)
    {
        levelStar = 2;
        notHurt = false;
        if (hero != Hero.currentControledHero || PassControl())
            return;
        levelStar = 0;
        RoundFinsh(false);
    }

    /// <summary>Called when a wave or the heroes are defeated.</summary>
    public void RoundFinsh(bool isWin)
    {
        Announce(EventEnum.GameScene_EndWave, isWin);
        Destination.ClearContainHeroes();
        if (!isFightingBoss)
            return;
        DamageStatis!.Stop();
        bossFight = DamageStatis;
        TellEnd(isWin);
        CampaignInfo!.WaveInfo!.InitInfo(false);
        StartRoutine(AfterStoryRoundFinish(isWin));
        isFightBoss = isFightingBoss = false;
        DealWithFightBoss(false);
    }

    public override void ResumeGame()
    {
        gameManager.StopRoutine(resuming);
        base.ResumeGame();
    }

    /// <param name="time">Real seconds after which the fight resumes.</param>
    public void PauseGameAutoResume(float time)
    {
        gameManager.StopRoutine(resuming);
        resuming = StartRoutine(ResumeAfter(time));
        PauseGame();
    }

    IEnumerator ResumeAfter(float time)
    {
        yield return Wait.RealSeconds(time);
        ResumeGame();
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
