using System.Collections;

namespace Game;

/// <summary>
/// A trial: the team marches from area to area and meets a random group of the stage in each, until the last wave has fallen, the
/// time is up or the heroes are dead. It only announces the end; the page reports it to the server.
/// </summary>
public class GameModeTrial : MarchMode
{
    /// <summary>Seconds after a wave until the heroes set off. Meanwhile one sees the last of it fall.</summary>
    const float Breath = .5f;

    public TrialInfo TrialInfo = null!;

    readonly List<EnemyGroup> unmet = [];
    int? lastLeader;
    List<Hero> heroList = [];
    int lastAreaID = -1;
    int heroesOutLastArea;
    bool needClearBattlefield;
    bool isFight;
    bool hasEnded;
    float trialTimer;
    Field? land;

    public static GameModeTrial? Ins => GameManager.ins ? GameManager.ins.gameModeBase as GameModeTrial : null;

    /// <summary>Counts from 1.</summary>
    public int CurrentWave { get; private set; }

    protected override TeamInfo Team => Client.Trial.GetTeam();

    /// <summary>
    /// Each wave has a leader, and chance chooses the waves. So that a trial still rises towards its end, each is shown greater than the last, and only the last
    /// one as a great demon.
    /// </summary>
    internal override float Greatness => TrialInfo.MaxWave > 1 ? MathF.Pow(Math.Min((CurrentWave - 1f) / (TrialInfo.MaxWave - 1), 1), 2) : 1;

    /// <summary>They are seen until the result covers them, and nobody fights after it.</summary>
    internal override bool LeavesWinnersItself => true;

    public override void OnModeStart()
    {
        TakeRoad();
        TrialInfo = (TrialInfo)Client.Game.MapInfo!;
        land = Scenes.Find<Field>();
        Prepare();
        currentAreaID = RandomStream.Rules.Range(0, roadLine.roadLineNodes.Count - 1);
        heroList = SpawnHeroes();
        isFight = true;
        Client.EventMgr.SendEvent(EventEnum.Game_Trial_Start, TrialInfo.Data.MapID, TrialInfo.Data.Chapter.TrialType);
        CurrentWave = 1;
        BreakUp();
        Search();
        gameManager.ShowGame(GameUI.GameUIInterface.IsInGameSight);
    }

    bool HasBeatenWave => State == CampaignGameState.Fight && gameManager.NotInBattle;

    public List<Hero> SpawnHeroes() => Party.Enter(Team, Area(currentAreaID));

    public override void OnFrame()
    {
        if (!isFight)
            return;
        trialTimer += Time.Delta;
        if (trialTimer > TrialInfo.Data.Time)
            GameFail();
        else
            CheckFindPath();
    }

    /// <summary>Marches on, with the next wave hidden ahead.</summary>
    void Search()
    {
        if (!isFight)
            return;
        State = CampaignGameState.Search;
        destinationID = RandomRoadlineEnemy();
        SpawnEnemy();
    }

    int RandomRoadlineEnemy()
    {
        var ways = roadLine.roadLineNodes[currentAreaID].libNodes;
        var index = ways.Count > 1 ? RandomStream.Rules.Range(0, ways.Count - 1) : 0;
        if (ways[index].ID == lastPoint && ways.Count > 1)
            index++;
        return GoTo(ways[index].ID);
    }

    /// <summary>The others follow the leader. Once the wave has begun, those who are still on the way make for their places.</summary>
    void CheckFindPath()
    {
        if (HasBeatenWave)
            return;
        var leader = Hero.CurrentAliveLeader;
        var marches = State == CampaignGameState.Search;
        if (marches && leader)
            AwaitOthers(leader);
        foreach (var hero in Hero.HeroList)
        {
            if (!hero || !hero.characterHealth.isAlive || Destination.ContainHeroes.Contains(hero))
                continue;
            Party.Walk(hero, hero == leader ? Destination.Place.Position
                : marches ? PlaceBehind(leader!, hero) : Hero.GetPositionByType(Destination.Place, hero.GetherIndex));
        }
    }

    public void SpawnEnemy()
    {
        LeaveBodies();
        var group = ChooseGroup();
        SetCurrentBatchEnemy(Destination.SpawnEnemy([.. group.Enemys]), CurrentWave);
    }

    /// <summary>Chance brings each group once before any returns, and the same demon doesn't lead two waves in a row if another can.</summary>
    EnemyGroup ChooseGroup()
    {
        if (unmet.Count == 0)
            unmet.AddRange(enemygroups);
        var others = unmet.FindAll(group => LeaderOf(group) != lastLeader);
        var choice = others.Count > 0 ? others : unmet;
        var chosen = choice[RandomStream.Rules.Range(0, choice.Count)];
        unmet.Remove(chosen);
        lastLeader = LeaderOf(chosen);
        return chosen;

        static int? LeaderOf(EnemyGroup group) => Array.Find(group.Enemys, static enemy => enemy.BossType != BossType.Normal)?.HeroData.Data.ID;
    }

    /// <summary>Another fight may have been chosen by now.</summary>
    protected override void Announce(EventEnum type, params object[] more) => Client.EventMgr.SendEvent(type, [GameMode.Trial, TrialInfo.Data.MapID, .. more]);

    public override void OnHeroArrive(Hero hero, RoadLineEnemys point)
    {
        if (point.ID != destinationID || point.ContainHeroes.Contains(hero) || HasBeatenWave)
            return;
        currentAreaID = point.ID;
        point.ContainHeroes.Add(hero);
        hero.characterControl.ChangeMoveSpeed(hero.info!.Data.Data.MoveSpeed * .6f, true, 1);
        if (State == CampaignGameState.Search)
        {
            gameManager.NotInBattle = false;
            State = CampaignGameState.Fight;
            waking = StartRoutine(EnemiesStartFight());
        }
        HeroStartFight(hero);
    }

    void HeroStartFight(Hero hero)
    {
        hero.characterControl.agent.Areas = BattleGround.Courts;
        hero.characterControl.Stop();
        hero.characterControl.Continue();
        // Heroes who stopped at the edge of the area would stand in the way of those behind them.
        hero.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, Hero.GetPositionByType(Destination.Place, hero.GetherIndex));
        hero.characterAi.Active = hero.characterAttack.Active = true;
        hero.characterAi.AutoFindPath = true;
        hero.characterAi.AutoUseSkill = gameManager.AutoUseSkill;
    }

    IEnumerator EnemiesStartFight()
    {
        ClearBattlefield();
        var wave = WaveEnemies;
        for (var i = 0; i < wave.Count; i++)
        {
            wave[i].ActiveSelf();
            if (wave[i].enemyDef!.BossType != BossType.Normal && Greatness == 1)
                uiInterface?.ShowBossHP(wave[i].enemyDef!, wave[i].characterHealth);
            wave[i].characterAi.Active = wave[i].characterAttack.Active = false;
            yield return Wait.Seconds(.1f);
        }
        uiInterface?.EnemyAndHeroInfo(wave, Hero.HeroList);
        Announce(EventEnum.GameScene_StartWave, currentAreaID);
        yield return Wait.Seconds(1);
        foreach (var enemy in wave)
            if (enemy && enemy.characterHealth.isAlive)
            {
                enemy.characterAi.Active = enemy.characterAttack.Active = true;
            }
    }

    public override void OnEnemyDead(Enemy enemy, CharacterCom? murderer)
    {
        if (hasEnded || Client.Game.MapInfo != TrialInfo)
            return;
        RewardKill(enemy);
        if (!IsBeaten(WaveEnemies))
            return;
        gameManager.NotInBattle = true;
        if (CurrentWave >= TrialInfo.MaxWave)
        {
            GameWin(murderer);
            return;
        }
        RoundFinsh();
        BreakUp();
        gameManager.CallLater(Search, Breath);
    }

    /// <summary>The day that begins with the first wave has become night when the great demon comes, and breaks anew over his fall.</summary>
    void TurnLight(int wavesBeaten)
    {
        if (land)
            land.Day = (float)wavesBeaten / TrialInfo.MaxWave;
    }

    void RoundFinsh()
    {
        Destination.ClearContainHeroes();
        needClearBattlefield = true;
        TurnLight(CurrentWave++);
        Announce(EventEnum.Game_Trial_Finish_Wave, CurrentWave);
    }

    public override void OnHeroLeave(Hero hero, RoadLineEnemys point)
    {
        heroesOutLastArea = point.ID == lastAreaID ? heroesOutLastArea + 1 : 1;
        lastAreaID = point.ID;
        if (needClearBattlefield && heroesOutLastArea == GetAliveHero().Count)
            ClearBattlefield();
    }

    public override void ClearBattlefield()
    {
        base.ClearBattlefield();
        needClearBattlefield = false;
    }

    public override void OnHeroDead(CharacterCom hero, CharacterCom? murderer)
    {
        if (hero == Hero.currentControledHero && !PassControl())
            GameFail();
    }

    public override void GameWin(CharacterCom? c) => End(isWon: true);
    public override void GameWinDelay() => End(isWon: true);
    public override void GameFail() => End(isWon: false);
    public override void GameFailDelay() => End(isWon: false);

    void End(bool isWon)
    {
        if (hasEnded)
            return;
        hasEnded = true;
        if (isWon)
            TurnLight(CurrentWave);
        TellEnd(isWon);
        StartRoutine(AfterStoryRoundFinish());
        Client.EventMgr.SendEvent(isWon ? EventEnum.Game_Trial_Win : EventEnum.Game_Trial_Fail, TrialInfo.Data.MapID);
    }

    IEnumerator AfterStoryRoundFinish()
    {
        while (gameManager.holdGame)
            yield return Wait.Frame;
        isFight = false;
    }

    /// <summary>Pauses; in this mode the caller has to resume.</summary>
    public void PauseGameAutoResume(float time) => PauseGame();

    public override void HoldGame()
    {
        HeroGroup.instance?.agent!.Stop();
    }

    public override void ResumeHoldGame()
    {
        HeroGroup.instance?.OnBattleOver();
    }

    public override void OnHeroAttrChange(int ID)
    {
        foreach (var hero in heroList)
            if (hero && (ID == 0 || hero.info!.Data.ID == ID))
                hero.OnHeroAttrChange(true);
    }
}
