/*
 * Runs whole campaign fights frame by frame and checks what the camera shows between and during
 * the waves. CampaignFight enters a stage, Pass lets time go by, Serve answers the requests that
 * the client has sent, and Until waits for a named event. Whoever asks for the boss must call
 * Serve before the fight can go on. The scenery test casts lines from the camera to the heroes
 * through the triangles that Obstacles collects.
 */
using Game;
using static Tests.Battle.CampaignFight;

namespace Tests.Battle;

/// <summary>What the player sees of a team that marches from fight to fight.</summary>
public class MarchViewTests
{
    /// <summary>Each place with a road, upright and on television.</summary>
    public static MatrixTheoryData<string, bool> Places => new(
        ["IsleFerry", "IsleLanterns", "IsleMaples", "IsleForge", "IsleLake", "IsleSnow", "IsleStorm", "IsleLongNight", "TrialGrove"], [false, true]);

    /// <summary>
    /// Looks at each living hero every .2 seconds for 15 seconds, which is up to 375 looks for five
    /// heroes. At least 100 are demanded, so that a team that dies early cannot pass the test
    /// unseen.
    /// </summary>
    [Theory]
    [MemberData(nameof(Places))]
    public void Scenery_hides_no_hero(string place, bool television)
    {
        App.Television = television;
        using var fight = new CampaignFight();
        // The place is swapped before the stage is entered, so one stage serves for all the
        // scenery.
        GameClient.Client.Campaign[1001]!.Data.SceneName = place;
        fight.Enter(1001, heroes: 5, level: 90, skilled: true);
        GameUI.AdventurePlayBoard.Show();
        var (looks, hidden) = (0, new List<string>());
        for (var end = Time.Now + 15; Time.Now < end; Pass(.2f))
        {
            // Collected anew for each look, because things sink and rise while the team marches.
            var scenery = Scenes.FindAll<Scenery>().ConvertAll(static area => new Obstacles(area));
            foreach (var hero in Party.Heroes(alive: true))
            {
                looks++;
                var body = hero.characterRenderer;
                // One covered point of the nine is allowed, such as an arm behind a trunk. From
                // two on the hero counts as hidden.
                if (Obstacles.Points(body).Count(point => scenery.Exists(area => area.Stand(Camera.Main!.Place.Position, point))) > 1)
                    hidden.Add($"{hero.Object.Name} at {Time.Now:0.0}");
            }
        }
        Assert.InRange(looks, 100, int.MaxValue);
        Assert.True(hidden.Count < 2, string.Join(", ", hidden)); // What has just come before somebody still sinks.
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_wave_goes_before_the_heroes_and_is_seen_on_its_court_when_it_fights(bool television)
    {
        App.Television = television;
        using var fight = new CampaignFight();
        fight.Enter(1052, heroes: 5, level: 90, skilled: true);
        GameUI.AdventurePlayBoard.Show();
        for (var wave = 0; wave < 3; wave++)
        {
            // Goes on until the whole wave is waiting, which means that none of its enemies shows
            // itself on the way any more.
            for (var end = Time.Now + 15; Mode.WaveEnemies.Exists(static enemy => !enemy.characterRenderer.IsWaiting); Pass(.1f))
                Assert.True(Time.Now < end, "Nobody is seen on the way.");
            fight.Until("GameScene_StartWave", 30);
            Pass(1);
            Assert.DoesNotContain(Mode.WaveEnemies, static enemy => enemy.characterRenderer.IsWaiting);
            // The fight has to be staged where the wave stands, within 5 of its first enemy's
            // place.
            var (court, stage) = (Mode.WaveEnemies[0].spawnPosition, FightShow.Ins.Stage.Place.Position);
            Assert.InRange(Vector3.Distance(court, stage), 0, 5);
            Assert.Contains(CharacterManager.Fighters, static fighter => !fighter.characterRenderer.IsOurs && !fighter.characterRenderer.IsUnseen);
            fight.Until("GameScene_EndWave", 60);
            // Empties the record of events, so that the next round does not find the start and end
            // of this wave in it.
            fight.Told.Clear();
        }
    }

    [Fact]
    public void A_boss_whom_one_challenges_just_before_his_court_is_seen_there()
    {
        using var fight = new CampaignFight();
        var map = fight.Enter(1010, heroes: 5, level: 30);
        // The enemy area of the road that lies nearest to the place of the wave's first enemy is
        // taken as the boss's court.
        var court = RoadLineManager.ins.roadLineDefs.roadLineEnemys.MinBy(static area => Vector3.Distance(area.Place.Position, Mode.WaveEnemies[0].spawnPosition))!;
        // The challenge has to come late, with the leader within 5 of the court, when hardly any
        // march is left in which the boss could appear.
        while (Vector3.Distance(Hero.CurrentAliveLeader!.transform.Position, court.Place.Position) > 5)
            Pass(.02f);
        map.FightBoss(null);
        fight.Serve();
        fight.Until("GameScene_StartWave", 15);
        Pass(1);
        Assert.False(Mode.WaveEnemies[0].characterRenderer.IsUnseen);
    }

    /// <summary>His slayer's next blow may miss him, the heroes set off to the boss, or the picture halts for a moment at double speed.</summary>
    [Theory]
    [InlineData("miss")]
    [InlineData("march")]
    [InlineData("halt")]
    public void Who_has_just_been_slain_falls_whatever_happens_meanwhile(string what)
    {
        using var fight = new CampaignFight();
        var map = fight.Enter(1010, heroes: 5, level: 40);
        // Waits for the moment between the two truths: the target is dead by the rules, but the
        // blow that kills him has not landed in the picture yet.
        while (FightShow.Ins.Now is not { HasLanded: false, Target.IsAlive: false })
            Pass(.02f);
        CharacterCom slayer = FightShow.Ins.Now.Striker.Body, fallen = FightShow.Ins.Now.Target.Body;
        switch (what)
        {
            case "miss":
                GameEvent.Ins.OnMiss(slayer, fallen);
                break;
            case "march":
                map.FightBoss(null);
                break;
            case "halt":
                // Stops at most .1 before the blow, so that the single long frame below jumps
                // right over the moment at which it should land.
                while (FightShow.Ins.Now.UntilBlow > .1f)
                    Pass(.02f);
                GameManager.ins.IsBoostingGame = true;
                GameLoop.RunFrame(1);
                break;
        }
        fight.Serve();
        Pass(2);
        Assert.False(fallen.characterHealth.LiesOn);
    }

    [Fact]
    public void Heroes_who_give_up_on_the_way_fall_and_the_march_ends()
    {
        using var fight = new CampaignFight();
        fight.Enter(1010, heroes: 5, level: 30).FightBoss(null);
        fight.Serve();
        Pass(.5f);
        // Half a second after the challenge the heroes are still on their way, so the defeat
        // strikes in the middle of the march.
        Mode.Fail();
        Pass(3);
        // With no beat at all the left side is null, which also passes: only a march that goes on
        // is wrong.
        Assert.NotEqual(BeatKind.March, FightShow.Ins.Now?.Kind);
        Assert.All(Hero.HeroList, static hero => Assert.True(hero!.characterRenderer.IsUnseen));
    }

    /// <summary>The triangles of an area's things as they stand now.</summary>
    sealed class Obstacles
    {
        /// <summary>
        /// World positions, one for each vertex and in the same order, so that the mesh's indices
        /// hold for them too.
        /// </summary>
        readonly Vector3[] corners;
        readonly ModelMesh things;

        public Obstacles(Scenery area)
        {
            things = area.Things!;
            corners = new Vector3[things.Vertices.Length];
            for (var i = 0; i < corners.Length; i++)
            {
                ref readonly var vertex = ref things.Vertices[i];
                // Each thing sinks by its own depth, so the depth is looked up by the thing to
                // which the vertex belongs. Without it, things already out of the way would still
                // count.
                corners[i] = area.Place.ToWorld(vertex.Position) - Vector3.Up * area.Depths[Scenery.ThingOf(vertex)];
            }
        }

        /// <summary>Points on the body from the hips to the head.</summary>
        public static IEnumerable<Vector3> Points(CharacterRenderer body) =>
            from height in (float[])[.5f, .9f, 1.3f]
            from aside in (float[])[-.3f, 0, .3f]
            select body.transform.Position + body.Aside + Vector3.Up * (height * body.Stature) + Camera.Main!.Place.Right * aside;

        /// <summary>
        /// Tells whether a triangle stands between the eye and the point, by solving for where the
        /// line crosses each triangle's plane.
        /// </summary>
        public bool Stand(Vector3 eye, Vector3 point)
        {
            var way = point - eye;
            for (var i = 0; i < things.Indices.Length; i += 3)
            {
                var (a, b, c) = (corners[things.Indices[i]], corners[things.Indices[i + 1]], corners[things.Indices[i + 2]]);
                var (ab, ac, from) = (b - a, c - a, eye - a);
                var across = Vector3.Cross(way, ac);
                // A line parallel to the triangle makes this infinite. The comparisons below then
                // fail, so it counts as no hit.
                var scale = 1 / Vector3.Dot(ab, across);
                var (u, along) = (Vector3.Dot(from, across) * scale, Vector3.Cross(from, ab));
                var v = Vector3.Dot(way, along) * scale;
                // u and v place the crossing inside the triangle. The last value is the share of
                // the way: .5 lies halfway, while 1.2 lies behind the hero and hides nothing.
                if (u >= 0 && v >= 0 && u + v <= 1 && Vector3.Dot(ac, along) * scale is > 0 and < 1)
                    return true;
            }
            return false;
        }
    }
}
