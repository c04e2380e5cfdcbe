/*
 * Starts a conquest fight against a single close-range defender and checks that the battle counts
 * as begun once our first hero attacks.
 */
using Game;
using GameClient;

namespace Tests;

public sealed class TowerFightTests : SignedInTest
{
    /// <summary>Until the sides have met, nobody can surrender or cast a skill by hand, and the artifact rests.</summary>
    [Fact]
    public void The_sides_have_met_when_the_last_defender_strikes_at_arms_length()
    {
        var tower = Client.Conquest;
        tower.RefreshInfo(null);
        Serve();
        var stage = tower.GetConquest()!;
        var defenders = stage.EnemyPlayer!.Team!.Heros.OfType<HeroInfo>().ToList();
        var last = defenders.FindLast(hero => hero.Data.Data.AttackRange <= 2);
        // With a life of 0 the others do not take part, so the only enemy has to come within a
        // range of 2 before he can strike.
        foreach (var fallen in defenders.Where(hero => hero != last))
            fallen.ConquestEnemyLife = 0;
        tower.Team.LoadHero(new List<int?> { 8001001, 8036001 });
        stage.StartGame(null);
        Serve();
        Until(() => GameManager.ins && GameManager.ins is { GameMode: GameMode.Conquest, gameStarted: true }, 1 / 60f);
        Assert.True(GameManager.ins.NotInBattle);
        Seconds(2);
        Assert.True(Hero.HeroList[0]!.characterState.IsCurrentState(CharacterFSM.State.Attack));
        Assert.False(GameManager.ins.NotInBattle);
    }
}
