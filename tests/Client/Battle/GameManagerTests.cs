using Game;
using GameClient;

namespace Tests.Battle;

public class GameManagerTests : BattleTest
{
    sealed class Rules : GameModeBase
    {
        public string Told = "";
        public override void GameWin(CharacterCom? c) => Told += "win ";
        public override void GameWinDelay() => Told += "won ";
        public override void GameTimeUp() => Told += "time ";
        public override void GameTimeUpDelay() => Told += "up ";
        public override void OnAutoFindPathChange(bool value) => Told += $"path {value} ";
        public override void OnAutoUseSkillChange(bool value) => Told += $"skill {value} ";
    }

    sealed class Duel : GameModeBase
    {
        public override void GameWin(CharacterCom? c) => TellEnd(isWon: true);
        protected override IEnumerable<HeroInfo> TeamOf(bool isOurs) => []; // Nobody comes back for the picture.
    }

    readonly GameManager manager;
    readonly Rules rules = new();

    public GameManagerTests()
    {
        manager = GameManager.ins;
        manager.gameModeBase = rules;
    }

    [Fact]
    public void The_first_end_counts()
    {
        var fighter = Fighter(CharacterUnion.Union_4).characterState;
        manager.AreaTime = .05f;
        Frames(5);
        Assert.Equal("time up ", rules.Told);
        manager.GameWin(null);
        Seconds(2);
        Assert.Equal("time up ", rules.Told);
        Assert.True(manager is { gameIsOver: true, pauseTime: true });
        Assert.True(fighter.IsCurrentState(CharacterFSM.State.Faint));
    }

    /// <summary>The conquest tower keeps the life that is left when the result shows.</summary>
    [Fact]
    public void The_poison_of_the_fallen_does_not_kill_the_winner()
    {
        manager.gameModeBase = new Duel { gameManager = manager };
        var (hero, enemy) = (Champion(CharacterUnion.Union_2, default), Champion(CharacterUnion.Union_4, new(5, 0)));
        Frames();
        BuffHoldDamage.HoldDamage(hero, enemy, 5000, .2f, 5, 1, 1, "", 0);
        enemy.Suicide();
        manager.GameWin(enemy);
        Seconds(.9f);
        Assert.Equal((true, 100), (hero.isAlive, hero.HP));
    }

    [Fact]
    public void A_campaign_knows_no_limit()
    {
        rules.IsEndless = true;
        manager.AreaTime = .01f;
        Frames(5);
        Assert.True(manager.AreaTime < 0 && !manager.gameIsOver);
        manager.GameWin(null);
        Assert.Equal("win ", rules.Told);
        Seconds(manager.delayTime + .1f);
        Assert.Equal("win won ", rules.Told);
    }

    [Fact]
    public void A_fight_takes_its_speed_with_it()
    {
        Time.Scale = 2;
        manager.Object.Destroy();
        Frames();
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void Who_uses_skills_by_himself_finds_his_way_by_himself()
    {
        manager.AutoUseSkill = true;
        Assert.Equal("skill True path True ", rules.Told);
    }

    [Fact]
    public void Damage_is_counted_by_hero()
    {
        var counted = new DamageStatis();
        CharacterHealth a = Fighter(CharacterUnion.Union_2), b = Fighter(CharacterUnion.Union_2), enemy = Fighter(CharacterUnion.Union_4, life: 1000);
        foreach (var fighter in new[] { a, b, enemy })
            GameEvent.Ins.OnCharacterSpawn(CharacterKind.Hero, fighter);
        enemy.Damage(false, 30, false, a, true);
        enemy.Damage(false, 50, false, b, true);
        enemy.Damage(false, 2000, false, a, true);
        Assert.Equal([950, 50], counted.MineDamages.Select(line => line.Damage));
        Assert.Equal([0], counted.EnemyDamages.Select(line => line.Damage));
        Assert.Equal(1000, counted.MineTotalDamage);
        Assert.Equal("""{"Hero":0,"Damage":950}""", counted.MineDamages[0].toJosn().ToString().Replace(" ", "").Replace(".0", ""));
    }
}
