namespace Game;

/// <summary>
/// A chain of duels. When a fighter falls the next of that team enters, and the side that runs out loses. A side's gauge shows
/// the life of its present fighter.
/// </summary>
public class GameModeGlory : GameModePvp<GloryEnemy>
{
    /// <summary>The team slot of the hero on the field, and the place of the opponent among the definitions.</summary>
    public int currentHeroIndex;
    public int currentEnemyIndex;

    public static GameModeGlory? Ins => GameManager.ins ? GameManager.ins.gameModeBase as GameModeGlory : null;

    public int HeroDiedNum => currentHeroIndex;

    protected override float TimeLimit => Client.Glory.TimeLimit;

    public override void OnWake()
    {
        base.OnWake();
        Enable(GameModeConquestCamera.Ins);
    }

    protected override void SpawnTeams()
    {
        gameUIInterface?.ShowPlayUi(true);
        SpawnHeroes(1);
        enemies = GloryEnemy.SpawnArenEnemy(ArenaSpawn.Ins.enemySpawn, EnemyDefs, checkHP: false);
        SpawnRadicalBuff(GameMode.Glory);
        SpawnArtifactSkill();
        SpawnEnemyArtifactSkill();
    }

    protected override void Watch(Hero? hero, bool islerp)
    {
        if (GameModeConquestCamera.Ins)
            GameModeConquestCamera.Ins.Follow(hero, islerp);
    }

    protected override void OnHeroDead(CharacterCom com, CharacterCom? murderer)
    {
        if (Team.Heros.OfType<HeroInfo>().ElementAtOrDefault(++currentHeroIndex) is not { } next)
            gameManager.GameFail();
        else if (!gameManager.gameIsOver)
        {
            var hero = Party.Spawn(next, ArenaSpawn.Ins.playerSpawn, ((Hero)com).index);
            Relieve(com, hero);
            herosHpTotal = hero.characterHealth.HP;
        }
    }

    protected override void OnEnemyDead(GloryEnemy enemy, CharacterCom? murderer)
    {
        gameUIInterface?.HeroDied(enemy.index, true);
        enemies.Remove(enemy);
        if (++currentEnemyIndex >= EnemyDefs.Length)
        {
            gameManager.GameWin(enemy);
            return;
        }
        if (gameManager.gameIsOver)
            return;
        var spawn = ArenaSpawn.Ins.enemySpawn;
        var next = GloryEnemy.CreateGloryEnemy(spawn.Position, spawn.Rotation, EnemyDefs[currentEnemyIndex]);
        next.index = enemy.index;
        Relieve(enemy, next);
        enemies.Add(next);
        enemiesHpTotal = next.characterHealth.HP;
    }

    /// <summary>The next fighter enters where the fallen has stood.</summary>
    static void Relieve(CharacterCom fallen, CharacterCom next)
    {
        next.characterRenderer.LeapIn();
        if (fallen.Object.Get<DeathAnimation>() is var body && body)
            body.IsInWay = true;
    }
}
