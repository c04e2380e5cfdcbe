/*
 * Runs a fight in which both teams stand on the field from the start. SpawnTeams places all heroes
 * and enemies; deaths then pass control on or shrink the enemy list, and the fight is won when
 * that list is empty.
 */
namespace Game;

/// <summary>The fights of the arena and the mine, in which both whole teams meet at once.</summary>
public class GameModeArena : GameModePvp<ArenaEnemy>
{
    public static GameModeArena? Ins => GameManager.ins ? GameManager.ins.gameModeBase as GameModeArena : null;

    protected override float TimeLimit => Client.Arena.TimeLimit;

    protected override void SpawnTeams()
    {
        SpawnHeroes(Hero.HeroList.Count);
        enemies = ArenaEnemy.SpawnArenEnemy(ArenaSpawn.Ins.enemySpawn, EnemyDefs, checkHP: false);
        SpawnRadicalBuff(GameMode.Arena);
    }

    protected override void OnHeroDead(CharacterCom com, CharacterCom? murderer) => PassControl(com);

    protected override void OnEnemyDead(ArenaEnemy enemy, CharacterCom? murderer)
    {
        // The interface is told by index before the enemy leaves the list.
        gameUIInterface?.HeroDied(enemy.index, true);
        enemies.Remove(enemy);
        if (enemies.Count == 0)
            gameManager.GameWin(enemy);
    }
}
