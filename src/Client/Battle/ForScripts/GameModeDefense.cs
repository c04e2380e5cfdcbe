/*
 * Runs the fight as a cycle of waves. OnModeStart places the party and starts
 * AfterStorySpawnEnemy, which announces the wave. OnSpawnEnemyFinish then receives the enemies,
 * OnEnemyDead checks whether they are beaten, and OnWaveFinish either begins the next round or
 * leads to GameWin. The road line's CurrentArea tells which wave is running; this class only reads
 * it.
 */
using System.Collections;

namespace Game;

/// <summary>
/// The team holds a road against waves, and each fallen hero costs a star. No <see cref="GameMode"/> selects it: a script installs
/// it, hands it each wave through <see cref="OnSpawnEnemyFinish"/> and counts the waves on the road line.
/// </summary>
public class GameModeDefense : WaveMode
{
    List<Enemy> enemies = [];
    DefenseRoadLine roadLine = null!;
    int levelStar = 3;
    bool spawnDone;

    /// <summary>
    /// Null without a game manager, or while another mode is running.
    /// </summary>
    public static GameModeDefense? Ins => GameManager.ins ? GameManager.ins.gameModeBase as GameModeDefense : null;

    public override void OnModeStart()
    {
        gameManager.ResetTimer();
        Prepare();
        GameEvent.Ins.OnCharacterSpawn += OnCharacterSpawn;
        roadLine = DefenseRoadLineManager.Ins.ChooseRoadLine(Client.Game.MapInfo!.LevelData!.RoadLine);
        Party.Enter(Client.Game.GameInfo.Team!, roadLine.Place);
        QarnCamera.Instance.SetAngleY(enemygroups[0].Camera, false);
        Party.Watch(Hero.HeroList[0]!);
        StartRoutine(AfterStorySpawnEnemy(.5f));
    }

    public IEnumerator AfterStorySpawnEnemy(float delayTime)
    {
        // The delay below starts counting only after the hold has ended.
        while (gameManager.holdGame)
            yield return Wait.Frame;
        // With spawnDone cleared, a death cannot finish the wave against the previous enemy list;
        // OnSpawnEnemyFinish sets it again with the new list.
        gameManager.NotInBattle = spawnDone = false;
        yield return Wait.Seconds(delayTime);
        // Areas count from zero, so area 0 is displayed as wave 1.
        uiInterface?.UpdateWave(roadLine.CurrentArea + 1);
        DealWithBoss();
    }

    public void DealWithBoss()
    {
        if (Boss.bossList.Find(boss => boss.characterHealth.isAlive) is var living && living)
            uiInterface?.ShowBossHP(living.EnmeyCom!.enemyDef!, living.characterHealth);
    }

    /// <summary>Starts a wave, which has the full time for itself.</summary>
    public void OnSpawnEnemyFinish(List<Enemy> enemies)
    {
        this.enemies = enemies;
        spawnDone = true;
        gameManager.ResetTimer();
        gameManager.ResumeHoldGame();
        Client.EventMgr.SendEvent(EventEnum.GameScene_StartWave, Client.Game.Mode, Client.Game.MapData!.MapID, roadLine.CurrentArea);
    }

    public void OnCharacterSpawn(CharacterKind type, CharacterCom characterCom)
    {
        SceneObject? effect = GameObjectManager.Ins.EnemySpawnEffect;
        if (type == CharacterKind.Enemy && effect)
            Pool.SpawnEffect(effect, characterCom.transform.Position);
    }

    public override void OnHeroDead(CharacterCom hero, CharacterCom? murderer)
    {
        levelStar--;
        // Losing another hero only lowers the stars. The fight is lost when the controlled hero
        // falls and PassControl returns false.
        if (hero == Hero.currentControledHero && !PassControl())
            gameManager.GameFail();
    }

    public override void OnEnemyDead(Enemy enemy, CharacterCom? murderer)
    {
        if (enemy)
            DropItem.ShowDropItem(RewardKill(enemy).DroppedItems, QarnCamera.Instance.Cam.WorldToScreen(enemy.transform.Position));
        if (spawnDone && IsBeaten(enemies))
            OnWaveFinish(enemy, roadLine.CurrentArea);
    }

    public void OnWaveFinish(CharacterCom lastCharacter, int waveCount)
    {
        gameManager.PauseTimer();
        gameManager.NotInBattle = true;
        Client.EventMgr.SendEvent(EventEnum.GameScene_EndWave, Client.Game.Mode, Client.Game.MapData!.MapID, waveCount);
        // Groups are indexed by wave: after wave 0, group 1 must exist and hold enemies, or the
        // fight is won. An index past the end gives a default that fails the pattern instead of
        // throwing.
        if (enemygroups.ElementAtOrDefault(waveCount + 1) is { Enemys.Length: > 0 })
        {
            StartRoutine(AfterStorySpawnEnemy(1));
            return;
        }
        roadLine.Active = false;
        StartRoutine(AfterStoryGameWin(lastCharacter));
    }

    public IEnumerator AfterStoryGameWin(CharacterCom lastCharacter)
    {
        while (gameManager.holdGame)
            yield return Wait.Frame;
        gameManager.GameWin(lastCharacter);
    }

    public override void OnFrame()
    {
        // Between waves, while NotInBattle is set, the heroes are cleared of debuffs each frame.
        if (!gameManager.NotInBattle)
            return;
        foreach (var hero in Hero.HeroList)
            if (hero)
                hero.characterBuff.RemoveDebuff();
    }

    public override void GameWin(CharacterCom? c)
    {
        if (c)
            Party.Watch(c);
        TellEnd(isWon: true);
    }

    public override void GameWinDelay()
    {
        Party.Watch(Hero.currentControledHero!);
        Client.Game.GameWin(levelStar, true, null);
    }

    public override void GameFail() => TellEnd(isWon: false);

    public override void GameFailDelay() => Client.Game.GameFail();
    public override void GameTimeUpDelay() => Client.Game.GameTimeUp();
}
