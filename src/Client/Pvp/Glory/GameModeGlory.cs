namespace Game;

/// <summary>
/// A chain of duels. When a fighter falls the next of that team enters, and the side that runs out loses.
/// </summary>
public class GameModeGlory : GameModePvp<GloryEnemy>
{
    /// <summary>The team slot of the hero on the field, and the place of the opponent among the definitions.</summary>
    public int currentHeroIndex;
    public int currentEnemyIndex;

    (Character? Victor, int Wins) streak;

    /// <summary>Who has fallen last on each side.</summary>
    CharacterCom? ourFallen, theirFallen;

    public static GameModeGlory? Ins => GameManager.ins ? GameManager.ins.gameModeBase as GameModeGlory : null;

    public int HeroDiedNum => currentHeroIndex;

    /// <summary>How near the end of the chain is, from 0 at the first duel to 1 when the last one of a side fights.</summary>
    internal float Progress => Maths.Clamp01(Math.Max(
        currentHeroIndex / Math.Max(Duellists - 1f, 1),
        currentEnemyIndex / Math.Max(EnemyDefs.Length - 1f, 1)));

    static int Duellists => Team.Heros.Count(hero => hero is not null);

    protected override float HeroesLeft => OfTeam(base.HeroesLeft, currentHeroIndex, Duellists);
    protected override float EnemiesLeft => OfTeam(base.EnemiesLeft, currentEnemyIndex, EnemyDefs.Length);

    /// <summary>All of a side, in the order in which they fight, and how many of them have fallen.</summary>
    internal IEnumerable<HeroInfo> TeamInOrder(bool isOurs) => TeamOf(isOurs);
    internal int CountFallen(bool isOurs) => isOurs ? currentHeroIndex : currentEnemyIndex;

    /// <summary>Whether one still sees somebody of a side who has fallen.</summary>
    internal bool ShowsFallen(bool isOurs) =>
        (isOurs ? ourFallen : theirFallen) is var fallen && fallen && fallen.Object.ActiveInTree && !fallen.characterHealth.HasFaded;

    protected override float TimeLimit => Client.Glory.TimeLimit;

    protected override void SpawnTeams()
    {
        gameUIInterface?.ShowPlayUi(true);
        SpawnHeroes(1);
        enemies = GloryEnemy.SpawnArenEnemy(ArenaSpawn.Ins.enemySpawn, EnemyDefs, checkHP: false);
        SpawnRadicalBuff(GameMode.Glory);
        SpawnArtifactSkill();
        SpawnEnemyArtifactSkill();
        Introduce(Hero.CurrentAliveLeader);
        Introduce(enemies.FirstOrDefault());
    }

    /// <summary>Whoever still waits for his duel has all his life, and each counts the same.</summary>
    static float OfTeam(float duellist, int fallen, int all) => fallen < all ? (all - fallen - 1 + Math.Min(duellist, 1)) / all : 0;

    protected override void OnHeroDead(CharacterCom com, CharacterCom? murderer)
    {
        if (Team.Heros.OfType<HeroInfo>().ElementAtOrDefault(++currentHeroIndex) is not { } next)
            gameManager.GameFail();
        else if (!gameManager.gameIsOver)
        {
            var hero = Party.Spawn(next, ArenaSpawn.Ins.playerSpawn, ((Hero)com).index);
            ourFallen = com;
            Relieve(hero, enemies.FirstOrDefault());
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
        theirFallen = enemy;
        Relieve(next, Hero.CurrentAliveLeader);
        enemies.Add(next);
        enemiesHpTotal = next.characterHealth.HP;
    }

    /// <summary>The next fighter comes, and the victor's bar counts whom he has beaten.</summary>
    void Relieve(CharacterCom next, CharacterCom? victor)
    {
        Introduce(next);
        if (!victor || !victor.characterHealth.isAlive || !victor.characterHealth.hud)
            return;
        var wins = victor.c == streak.Victor ? streak.Wins + 1 : 1;
        streak = (victor.c, wins);
        victor.characterHealth.hud.SetKillCount(wins);
    }

    static void Introduce(CharacterCom? fighter)
    {
        if (fighter && fighter.characterHealth.hud && fighter.characterState.heroInfo is { } hero)
            fighter.characterHealth.hud.InitNickName(hero.Data.NameColored);
    }
}
