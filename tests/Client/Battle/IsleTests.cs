using Game;
using GameClient;

namespace Tests.Battle;

/// <summary>The scenes in which heroes walk from fight to fight.</summary>
public class IsleTests : BattleTest
{
    readonly RoadLineDef road;

    public IsleTests()
    {
        Client.Game.Mode = GameMode.None; // No waves.
        Scenes.Load("IsleSnow");
        Frames(2);
        road = RoadLineManager.ins.roadLineDefs;
    }

    [Fact]
    public void The_road_is_a_ring_that_can_be_walked()
    {
        Assert.Equal([0, 1, 2, 3], road.roadLineEnemys.Select(area => area.ID));
        var path = new WalkPath();
        for (var i = 0; i < 4; i++)
        {
            Assert.Same(road.roadLineEnemys[i], road.roadLineNodes[i].node);
            var next = Assert.Single(road.roadLineNodes[i].libNodes);
            Assert.Equal((i + 1) % 4, next.ID);
            Assert.True(Navigation.FindPath(road.roadLineEnemys[i].Place.Position, next.Place.Position, path));
            // Fighters cannot leave their area during a fight.
            Assert.False(Navigation.FindPath(road.roadLineEnemys[i].Place.Position, next.Place.Position, path, areas: 1));
        }
    }

    [Fact]
    public void Heroes_and_enemies_stand_on_the_court()
    {
        foreach (var area in road.roadLineEnemys)
        {
            for (var slot = 0; slot < 5; slot++)
                Assert.True(Navigation.Nearest(Hero.GetPositionByType(area.Place, slot), .3f, out _, areas: 1));
            foreach (var point in area.SpawnPoints)
                for (var corner = 0; corner < 4; corner++)
                    Assert.True(Navigation.Nearest(point.Position + new Vector3(corner % 2 * 2 - 1, 0, corner / 2 * 2 - 1) * area.spawnRadius, .3f, out _, areas: 1));
        }
    }

    /// <summary>Otherwise they would walk through the enemies who wait there.</summary>
    [Fact]
    public void Heroes_come_from_the_side_on_which_they_stand()
    {
        foreach (var way in road.roadLineNodes)
        {
            var court = way.libNodes[0].Place;
            Assert.InRange(Vector3.Dot((court.Position - way.node.Place.Position).Normalized, court.Forward), .5f, 1);
        }
    }

    [Fact]
    public void An_area_tells_who_comes_and_goes()
    {
        var area = road.roadLineEnemys[1];
        var seen = "";
        area.HeroEnter += (_, at) => seen += $"in {at.ID} ";
        area.HeroOut += (_, at) => seen += $"out {at.ID} ";
        var hero = Fighter(CharacterUnion.Union_2);
        hero.Object.Add<Hero>();
        foreach (var x in (float[])[11, 12, 0])
        {
            hero.Place.Position = new(x, 0, 0);
            Frames(3);
        }
        Assert.Equal("in 1 out 1 ", seen);
    }

    [Theory]
    [InlineData(35, 10)]
    [InlineData(28, 6)]
    [InlineData(21, 4)]
    public void The_land_is_seen_up_to_the_mountains_and_none_of_it_is_hidden(float pitch, float height)
    {
        const float horizon = .68f;
        var camera = new SceneObject().Add<Camera>();
        camera.FieldOfView = 37;
        camera.Place.Position = new(3, height, -2);
        camera.Place.Angles = new(pitch, 0, 0);
        var crest = Land.Crest(camera, horizon);
        var last = 0f;
        for (var past = 0f; past < 25; past++)
        {
            var fallen = crest.W * past * past / (past + 1.5f);
            var seen = camera.WorldToViewport(new(3, -fallen, crest.Z + past)).Y;
            Assert.InRange(seen, MathF.Max(last, horizon - .08f), horizon + .04f);
            last = seen;
        }
    }
}
