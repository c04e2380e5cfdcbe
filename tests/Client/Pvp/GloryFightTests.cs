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
        var (duels, team) = Begin();
        var page = ArenaPlayPage.instance!;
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

    [Fact]
    public void Whoever_falls_a_moment_before_the_last_of_the_others_stays_on_his_feet_and_his_whole_team_comes_to_him()
    {
        var (duels, team) = Begin();
        for (var waiting = team - 1; waiting > 0; waiting--)
        {
            Hero.HeroList[0]!.characterHealth.Suicide();
            Frames(10);
        }
        CharacterHealth last = Hero.HeroList[0]!.characterHealth, foe = duels.enemies[0].characterHealth;
        Slay(foe, last);
        Frames(3);
        Slay(last, foe);
        Assert.Same(foe.c.info, Assert.Single(CharacterManager.Fighters).c.info);

        Until(() => FightFraming.ShowsWinners, 1 / 60f);
        for (var end = Time.RealNow + 1.6f; Time.RealNow < end;) // First the view is near to whoever has decided the fight.
            GameLoop.RunFrame(1 / 60f);
        var winners = CharacterManager.Fighters.ToList();
        var all = Client.Game.MapInfo!.LevelData!.EnemyGroups[0].Enemys.Select(enemy => enemy.HeroInfo!.Data.ID);
        Assert.Equal(all.Order(), winners.Select(winner => winner.c.info!.Data.ID).Order());
        Assert.All(winners, winner => Assert.False(winner.characterRenderer.Enters));
        Assert.All(winners, winner => Assert.Equal(0, Camera.Main!.Excess(winner.characterRenderer.Standing, .5f)));
    }

    [Fact]
    public void Whom_somebody_fells_who_has_fallen_himself_stands_until_one_has_seen_the_blow_fly_there()
    {
        var (duels, _) = Begin();
        CharacterHealth fallen = Hero.HeroList[0]!.characterHealth, foe = duels.enemies[0].characterHealth;
        Slay(fallen, foe);
        Frames(3);
        Slay(foe, fallen);
        GameLoop.RunFrame(1 / 60f);
        Assert.True(foe.characterRenderer.StandsOn);
        for (var end = Time.RealNow + BlowWave.Flight * 1.2f; Time.RealNow < end;)
            GameLoop.RunFrame(1 / 60f);
        Assert.False(foe.characterRenderer.StandsOn);
    }

    static void Slay(CharacterHealth fighter, CharacterHealth murderer) => fighter.CauseDamage(2 * fighter.HP, false, murderer, true, null, true);

    /// <summary>A high picture shows the newcomer whole from the beginning, as he comes down within it.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_victor_stays_in_the_picture_while_the_next_duellist_leaps_in(bool television)
    {
        const float whole = .3f;
        App.Television = television;
        var (duels, _) = Begin();
        var victor = duels.enemies[0].characterRenderer;
        victor.characterHealth.isNeverHurt = true;
        Hero.HeroList[0]!.characterHealth.Suicide();
        GameLoop.RunFrame(1 / 60f);
        var next = Hero.CurrentAliveLeader!.characterRenderer;
        Assert.Equal(television, Camera.Main!.Excess(next.Standing, whole) != 0);
        for (var end = Time.RealNow + 2; Time.RealNow < end; GameLoop.RunFrame(1 / 60f))
            Assert.Equal(0, Camera.Main!.Excess(victor.Standing, whole));
        Assert.Equal(0, Camera.Main!.Excess(next.Standing, whole));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void No_blow_or_leap_carries_a_duellist_before_his_foe(bool television)
    {
        const float head = .9f;
        App.Television = television;
        var (duels, _) = Begin();
        CharacterRenderer ours = Hero.HeroList[0]!.characterRenderer, theirs = duels.enemies[0].characterRenderer;
        for (var end = Time.RealNow + 12; Time.RealNow < end; GameLoop.RunFrame(1 / 60f))
        {
            foreach (var life in (CharacterHealth[])[ours.characterHealth, theirs.characterHealth])
                life.HP = life.HPMax;
            var between = ((Figure)theirs.MainRenderer!).UnderHead - ((Figure)ours.MainRenderer!).UnderHead;
            var seen = new Vector2(Vector3.Dot(between, Camera.Main!.Place.Right), Vector3.Dot(between, Camera.Main.Place.Up));
            Assert.True(seen.Length > head, $"{seen}");
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nobody_hangs_in_the_air_when_a_duel_ends_while_he_leaps(bool givesUp)
    {
        var (duels, team) = Begin();
        for (var waiting = team - 1; waiting > 0; waiting--)
        {
            Hero.HeroList[0]!.characterHealth.Suicide();
            Frames(10);
        }
        CharacterRenderer ours = Hero.HeroList[0]!.characterRenderer, theirs = duels.enemies[0].characterRenderer;
        ours.characterHealth.isNeverHurt = theirs.characterHealth.isNeverHurt = true;
        Until(() => (givesUp ? theirs : ours).Dashed.Y > .4f, 1 / 60f);
        ours.characterHealth.isNeverHurt = false;
        if (givesUp)
            GameManager.ins.GameFail();
        else
            Slay(ours.characterHealth, theirs.characterHealth);
        Frames(3);
        Assert.All([ours, theirs], static body => Assert.Equal(0, body.Aside.Y + body.Dashed.Y));
        Assert.All([ours, theirs], static body => Assert.False(((Figure)body.MainRenderer!).IsInAir));
    }

    [Fact]
    public void Whoever_leaps_over_the_other_soon_stands_on_his_own_side_again()
    {
        var (duels, _) = Begin();
        CharacterRenderer ours = Hero.HeroList[0]!.characterRenderer, theirs = duels.enemies[0].characterRenderer;
        var (away, longest) = (0f, 0f);
        for (var end = Time.RealNow + 14; Time.RealNow < end; GameLoop.RunFrame(1 / 60f))
        {
            foreach (var life in (CharacterHealth[])[ours.characterHealth, theirs.characterHealth])
                life.HP = life.HPMax;
            away = Vector3.Dot(theirs.Standing - ours.Standing, Camera.Main!.Place.Right) < 0 ? away + 1 / 60f : 0;
            longest = Math.Max(longest, away);
        }
        Assert.InRange(longest, .1f, .7f);
    }

    [Fact]
    public void Duellists_for_whom_the_picture_is_too_narrow_stay_on_their_court()
    {
        const float large = 2, near = 1;
        var (duels, _) = Begin();
        CharacterRenderer ours = Hero.HeroList[0]!.characterRenderer, theirs = duels.enemies[0].characterRenderer;
        ours.characterHealth.isNeverHurt = theirs.characterHealth.isNeverHurt = true;
        for (var end = Time.RealNow + 6; Time.RealNow < end; GameLoop.RunFrame(1 / 60f))
        {
            ours.Growth = theirs.Growth = large;
            Assert.InRange((ours.Aside + theirs.Aside).X / 2, -near, near);
        }
    }

    (GameModeGlory Duels, int Team) Begin()
    {
        Client.Glory.RefreshInfo(null);
        Client.Glory.RefreshEnemy(null);
        Serve();
        Client.Glory.StartGame(null);
        Serve();
        Until(() => GameManager.ins && GameManager.ins is { GameMode: GameMode.Glory, gameStarted: true }, 1 / 60f);
        return (GameModeGlory.Ins!, Client.Game.GameInfo.Team!.Heros.OfType<HeroInfo>().Count());
    }
}
