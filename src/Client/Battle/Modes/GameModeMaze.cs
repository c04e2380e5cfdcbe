using System.Collections;

namespace Game;

/// <summary>
/// The fights of a maze floor. The scene stays while the player turns cards, and each monster or boss card starts one fight in it
/// with a healed team. The card learns the result from <see cref="EventEnum.Game_Maze_Fight"/>.
/// </summary>
public class GameModeMaze : WaveMode
{
    const float RunSpeed = 7;
    const float ClearDelay = 2, BossSeen = 1.6f;

    /// <summary>The stage whose enemies this floor uses.</summary>
    public CampaignInfo CampaignInfo = null!;
    public List<Enemy> WaveEnemies = [];

    Routine? finishing;

    public static GameModeMaze? Ins => GameManager.ins ? GameManager.ins.gameModeBase as GameModeMaze : null;

    public bool isFighting { get; private set; }

    /// <summary>Whether the present or the last fight is that against the boss.</summary>
    public bool IsFightBoss { get; private set; }

    static ArenaSpawn Points => ArenaSpawn.Ins;

    public override void OnModeStart()
    {
        Prepare();
        CampaignInfo = Client.Maze.CurMazeInfo.CampaignInfo;
        foreach (var hero in Party.Enter(Client.Maze.Team, Points.playerSpawn))
            hero.characterAi.AutoFindPath = false;
        gameManager.ShowGame(false);
    }

    // The maze's screen has no controls, so its heroes always fight by themselves.
    public override void OnAutoFindPathChange(bool value) { }
    public override void OnAutoUseSkillChange(bool value) { }

    public void Fight(bool isBoss)
    {
        if (isFighting)
            return;
        // The clean-up after the last fight would remove the enemies of this one.
        gameManager.StopRoutine(finishing);
        IsFightBoss = isBoss;
        isFighting = gameManager.NotInBattle = true;
        (CampaignInfo.WaveInfo ??= new(CampaignInfo)).InitInfo(isBoss);
        DamageStatis!.Restart();
        GameEvent.Ins.OnBegin();
        InitHero();
        SpawnEnemy();
        var boss = WaveEnemies.Find(enemy => enemy.enemyDef!.BossType == BossType.Elite);
        if (boss && isBoss)
            StartRoutine(Meet(boss));
    }

    /// <summary>All wait until one has seen the boss.</summary>
    IEnumerator Meet(Enemy boss)
    {
        gameManager.NotInBattle = false; // The heroes already take their places round him.
        CharacterCom[] waiting = [.. WaveEnemies, .. Party.Heroes(alive: true)];
        foreach (var fighter in waiting)
            fighter.characterAi.Active = fighter.characterAttack.Active = false;
        yield return Wait.Seconds(BossSeen);
        if (!isFighting || !boss)
            yield break;
        foreach (var fighter in waiting)
            if (fighter)
                fighter.characterAi.Active = fighter.characterAttack.Active = true;
        DamageStatis!.Restart();
        Engage(boss);
    }

    /// <summary>Sends the heroes from their places to the battle area, with all skills ready.</summary>
    public void InitHero()
    {
        foreach (var hero in Party.Enter(Client.Maze.Team, Points.playerSpawn))
        {
            hero.characterSkill.ResetCD();
            hero.characterControl.RunAt(RunSpeed);
            hero.characterState.ProcessEvent(CharacterFSM.Event.Run_to_position, Points.battleArea.Position);
        }
    }

    public void SpawnEnemy()
    {
        ClearBattlefield();
        WaveEnemies = SpawnEnemy(Points.enemySpawn, Points.enemySpawn.Rotation, CampaignInfo.WaveInfo!.WaveEnemyDefs);
    }

    /// <summary>Places enemies behind a point in the formation of a team.</summary>
    public List<Enemy> SpawnEnemy(Place spawnPoint, Quaternion rot, List<EnemyDef> enemyDefs)
    {
        List<Enemy> enemies = [];
        foreach (var enemyDef in enemyDefs)
        {
            var enemy = Enemy.CreateEnemy(Hero.GetPositionByType(spawnPoint, enemies.Count), rot, enemyDef);
            if (!enemy)
                continue;
            enemy.ActiveSelf();
            enemy.characterAi.AutoFindPath = true;
            enemy.characterControl.RunAt(RunSpeed);
            enemy.characterControl.agent.Areas = BattleGround.Paths;
            if (enemyDef.BossType == BossType.Elite)
                uiInterface?.ShowBossHP(enemyDef, enemy.characterHealth);
            enemies.Add(enemy);
        }
        return enemies;
    }

    /// <summary>The heroes approach until one of them has a target, which all then attack.</summary>
    public override void OnFrame()
    {
        if (!isFighting || !gameManager.NotInBattle)
            return;
        var area = Points.battleArea.Position;
        foreach (var hero in Hero.HeroList)
        {
            if (!hero)
                continue;
            if (hero.characterAttack.attackTarget is var target && target && target.characterHealth.isAlive)
            {
                Engage(target);
                return;
            }
            if (Vector3.Distance(hero.transform.Position, area) > hero.characterAttack.attackRadius)
                Party.Walk(hero, area);
            else
                Ready(hero);
        }
    }

    void Engage(CharacterCom target)
    {
        gameManager.NotInBattle = false;
        foreach (var hero in Party.Heroes(alive: true))
        {
            Ready(hero);
            hero.characterAttack.AttackTarget(target);
        }
    }

    static void Ready(Hero hero)
    {
        hero.characterControl.agent.Areas = BattleGround.Courts;
        hero.characterAi.Active = hero.characterAttack.Active = true;
        hero.characterAi.AutoFindPath = hero.characterAi.AutoUseSkill = true;
    }

    public override void OnHeroDead(CharacterCom hero, CharacterCom? murderer)
    {
        if (isFighting && !Hero.CurrentAliveLeader)
            RoundFinsh(false);
    }

    public override void OnEnemyDead(Enemy enemy, CharacterCom? murderer)
    {
        if (isFighting && IsBeaten(WaveEnemies))
            RoundFinsh(true);
    }

    public void RoundFinsh(bool isWin)
    {
        isFighting = false;
        gameManager.NotInBattle = true;
        TellEnd(isWin);
        finishing = StartRoutine(AfterStoryRoundFinish(isWin));
    }

    public IEnumerator AfterStoryRoundFinish(bool isWin)
    {
        while (gameManager.holdGame)
            yield return Wait.Frame;
        yield return Wait.Seconds(gameManager.delayTime);
        Client.EventMgr.SendEvent(EventEnum.Game_Maze_Fight, Client.Game.MapData!.MapID, IsFightBoss, isWin);
        if (!isWin)
            ReportDefeat();
        yield return Wait.Seconds(ClearDelay);
        if (!isWin)
            Party.Destroy(Hero.HeroList);
        ClearBattlefield();
    }

    void ReportDefeat()
    {
        if (IsFightBoss)
            Client.Game.GameFail();
        else
        {
            Client.EventMgr.SendEvent(EventEnum.GameScene_End, GameMode.Maze, Client.Game.MapData!.MapID, 0);
            GameUI.UI.Interface.ShowDefeat();
        }
        Client.EventMgr.SendEvent(EventEnum.Game_Maze_Fail);
    }

    public void ClearBattlefield()
    {
        Party.Destroy(WaveEnemies);
        WaveEnemies = [];
    }

    /// <summary>Gives up the running fight. Against the boss that is a defeat.</summary>
    public void BackToMaze()
    {
        if (IsFightBoss)
        {
            Party.KillAll(Hero.HeroList);
            return;
        }
        isFighting = false;
        gameManager.NotInBattle = true;
        ClearBattlefield();
    }
}
