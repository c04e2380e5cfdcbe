using Game;
using GameClient;
using GameUI;

namespace Tests;

public sealed class GloryFightTests : SignedInTest
{
    /// <summary>The bar stands under the player's name, and he has not lost while others of his team wait.</summary>
    [Fact]
    public void A_sides_bar_shows_the_whole_team_from_the_first_duel_to_the_last()
    {
        Client.Glory.RefreshInfo(null);
        Client.Glory.RefreshEnemy(null);
        Serve();
        Client.Glory.StartGame(null);
        Serve();
        Until(() => GameManager.ins && GameManager.ins is { GameMode: GameMode.Glory, gameStarted: true }, 1 / 60f);
        var duels = GameModeGlory.Ins!;
        var (page, team) = (ArenaPlayPage.instance!, Client.Game.GameInfo.Team!.Heros.OfType<HeroInfo>().Count());
        Assert.True(team > 2);
        for (var waiting = team - 1; waiting >= 0; waiting--)
        {
            var duellist = Hero.HeroList[0]!.characterHealth;
            duels.enemies[0].characterHealth.isNeverHurt = duellist.isNeverHurt = true;
            ExpectBar(waiting + 1);
            duellist.HP /= 2;
            ExpectBar(waiting + .5f);
            duellist.Suicide();
        }
        Assert.True(GameManager.ins.gameIsOver);
        ExpectBar(0);

        void ExpectBar(float lives)
        {
            Frames(10);
            Assert.Equal(lives / team, page.myHPBar.Value, .01f);
        }
    }
}
