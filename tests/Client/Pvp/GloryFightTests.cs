/*
 * Runs glory fights, in which two teams meet in successive duels, and checks health bars, camera,
 * falls and portraits against the state of the fight. Every test starts with Begin, which fetches
 * the data, starts the fight and waits until it has really started. From then on the tests drive
 * the frames themselves and force events by setting HP or causing damage. Fighters are looked up
 * again after a fall, since the next one takes the place.
 */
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
        // Each round ends one duellist, and the bar counts lives as a share of the team. With 5
        // heroes it shows 5/5, then 4.5/5 after the first is halved, and at last .5/5 before the
        // final fall.
        for (var waiting = team - 1; waiting >= 0; waiting--)
        {
            var duellist = Hero.HeroList[0]!.characterHealth;
            // Neither side can be hurt by the other, so HP changes only where the test changes it.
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
            // The bar gets ten frames to catch up with the new value.
            Frames(10);
            Assert.Equal(lives / team, page.myHPBar.Value, .01f);
        }
    }

    /// <summary>Each newcomer, every blow and the last picture leave both sides in view.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void All_who_fight_and_all_who_have_won_stay_in_the_picture(bool television)
    {
        const float halfHead = .3f, arriving = .5f;
        App.Television = television;
        var (_, team) = Begin();
        // The time in seen is renewed while fewer than two fighters are visible. Framing is
        // therefore checked only once two have been in view for half a second, which leaves the
        // camera time to follow a newcomer.
        double seen = Time.RealNow, last = seen + 90;
        while (!GameManager.ins.gameIsOver && Time.RealNow < last)
        {
            var shown = CharacterManager.Fighters.Where(fighter => !fighter.characterRenderer.IsUnseen).ToList();
            seen = shown.Count < 2 ? Time.RealNow : seen; // Somebody comes, or performs alone.
            if (Time.RealNow > seen + arriving)
                Assert.All(shown, static fighter => Assert.Equal(0, Camera.Main!.Excess(fighter.characterRenderer.Standing, halfHead), .15f));
            GameLoop.RunFrame(1 / 60f);
        }
        // The last picture shows the whole winning side, the fallen included, so the full team
        // size is expected and not the number of survivors.
        var winners = Hero.CurrentAliveLeader ? team : Client.Game.MapInfo!.LevelData!.EnemyGroups[0].Enemys.Length;
        IEnumerable<CharacterRenderer> Shown() => FightShow.Ins.Director.Cast.Select(static actor => actor.Body).Where(static body => !body.IsUnseen);
        Until(() => Shown().Count() == winners, 1 / 60f);
        Frames(120); // One sees first who has decided the fight, and then all.
        // The camera has come to rest, so nothing may stick out, whereas .15 was allowed during
        // the fight.
        Assert.All(Shown(), static body => Assert.Equal(0, Camera.Main!.Excess(body.Standing, halfHead)));
    }

    /// <summary>His poison may fell his slayer after him.</summary>
    [Fact]
    public void Whoever_has_fallen_does_not_get_up_to_strike()
    {
        var (duels, _) = Begin();
        Seconds(3);
        // Both are fetched before the first blow, so the last check still concerns these two,
        // whoever stands in their places by then.
        var (ours, theirs) = (Hero.CurrentAliveLeader!.characterHealth, duels.enemies[0].characterHealth);
        ours.CauseDamage(ours.HP, false, theirs, true, null, true);
        Seconds(1);
        theirs.CauseDamage(theirs.HP, false, ours, true, null, true);
        Seconds(4);
        Assert.False(ours.LiesOn || theirs.LiesOn);
    }

    [Fact]
    public void The_portraits_of_both_sides_tell_of_a_fall_when_one_sees_it()
    {
        var (duels, _) = Begin();
        Seconds(3);
        var page = ArenaPlayPage.instance!;
        var (ours, theirs) = (Hero.CurrentAliveLeader!.characterHealth, duels.enemies[0].characterHealth);
        Fell(theirs, ours, () => page.fallenMarks[0].Object.Active);
        Seconds(1);
        // The slayer is read anew from the list, because the first enemy has already fallen.
        Fell(ours, duels.enemies[0].characterHealth, () => !page.skiHeroSkills[0].canGroup.Usable);

        // The portrait must stay silent in every frame until the body has fallen and tell of it
        // one frame later. The fall must take at least one frame and at most 180, which is three
        // seconds.
        static void Fell(CharacterHealth fallen, CharacterHealth by, Func<bool> isTold)
        {
            fallen.CauseDamage(fallen.HP, false, by, true, null, true);
            var frames = 0;
            for (; !fallen.characterRenderer.HasFallen; GameLoop.RunFrame(1 / 60f))
                Assert.Equal((false, true), (isTold(), frames++ < 180));
            GameLoop.RunFrame(1 / 60f);
            Assert.Equal((true, true), (isTold(), frames > 0));
        }
    }

    [Fact]
    public void The_viewer_means_the_point_of_the_ground_that_he_sees()
    {
        Begin();
        Frames(120);
        var (stage, ours) = (FightShow.Ins.Stage, Hero.CurrentAliveLeader!);
        // The two conversions are checked in both directions, from ground to stage and back, so an
        // error in either shows.
        Assert.InRange(Vector3.Distance(stage.Ours[0].Position, stage.ToMark(ours.transform.Position)), 0, .01f);
        Assert.InRange(Vector3.Distance(ours.transform.Position, stage.ToSpot(stage.Ours[0].Position)), 0, .01f);
    }

    (GameModeGlory Duels, int Team) Begin()
    {
        Client.Glory.RefreshInfo(null);
        Client.Glory.RefreshEnemy(null);
        Serve();
        Client.Glory.StartGame(null);
        Serve();
        Until(() => GameManager.ins && GameManager.ins is { GameMode: GameMode.Glory, gameStarted: true }, 1 / 60f);
        // Empty places in the team are null, and OfType drops them, so only real heroes are
        // counted.
        return (GameModeGlory.Ins!, Client.Game.GameInfo.Team!.Heros.OfType<HeroInfo>().Count());
    }
}
