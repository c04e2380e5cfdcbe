namespace Game;

/// <summary>A fight of the conquest tower. Everybody enters with the life that earlier fights have left, and what is left now is kept.</summary>
public class GameModeConquest : GameModePvp<ArenaEnemy>
{
    public static GameModeConquest? Ins => GameManager.ins ? GameManager.ins.gameModeBase as GameModeConquest : null;

    protected override float TimeLimit => Client.Game.TimeLimit;

    protected override void SpawnTeams()
    {
        SpawnHeroes(Hero.HeroList.Count);
        foreach (var hero in Hero.HeroList)
            if (hero)
                Wound(hero, hero.info!.ConquestLife);
        enemies = ArenaEnemy.SpawnArenEnemy(ArenaSpawn.Ins.enemySpawn, EnemyDefs, checkHP: true);
        foreach (var enemy in enemies)
            Wound(enemy, enemy.characterState.heroInfo!.ConquestEnemyLife);
        SpawnArtifactSkill();
        // The last defender can fall in a fight that is lost all the same.
        if (enemies.Count == 0)
            gameManager.GameWin(null);
    }

    /// <summary>Here everybody always finds his way by himself.</summary>
    public override void OnAutoFindPathChange(bool value) { }

    static void Wound(CharacterCom fighter, float life) => fighter.characterHealth.SetHPSafe(life * fighter.characterHealth.HPMax);

    protected override void OnHeroDead(CharacterCom com, CharacterCom? murderer)
    {
        if (gameManager.gameIsOver)
            return;
        // The body may be gone by the end of the fight, so the death is noted now.
        com.characterState.heroInfo!.ConquestLife = 0;
        if (PassControl(com) is var leader && leader)
            gameUIInterface?.SelectHero(leader.index);
    }

    protected override void OnEnemyDead(ArenaEnemy enemy, CharacterCom? murderer)
    {
        gameUIInterface?.HeroDied(enemy.index, true);
        enemy.characterState.heroInfo!.ConquestEnemyLife = 0;
        if (!enemies.Exists(other => other && other.characterHealth.isAlive))
            gameManager.GameWin(enemy);
    }

    public void SetConquestLife()
    {
        foreach (var hero in Hero.HeroList)
            if (hero)
                hero.info!.ConquestLife = LifeOf(hero);
        foreach (var enemy in enemies)
            if (enemy)
                enemy.characterState.heroInfo!.ConquestEnemyLife = LifeOf(enemy);
    }

    static float LifeOf(CharacterCom fighter) => Maths.Clamp01(fighter.characterHealth.HP / fighter.characterHealth.HPMax);

    public override void GameWinDelay()
    {
        SetConquestLife();
        base.GameWinDelay();
    }

    public override void GameFail()
    {
        SetConquestLife();
        base.GameFail();
    }

    public override void GameTimeUp() => SetConquestLife();
}
