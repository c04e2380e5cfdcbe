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

    [Fact]
    public void A_place_beside_the_path_brings_nobody_to_the_other_side_of_a_gap()
    {
        Vector3 leader = new(3.8f, 0, 3.7f), beside = new(3.9f, 0, 6.8f);
        Assert.True(Navigation.Nearest(beside, 2, out var across));
        Assert.True(across.Z > 7); // The corner of the court, which is a long way round.
        Assert.InRange(Navigation.Approach(leader, beside).Z, 3.7f, 5.9f);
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
    [InlineData(0, 0)]
    [InlineData(15, 0)]
    [InlineData(45, 45)]
    [InlineData(80, 90)]
    [InlineData(-45, -45)]
    [InlineData(-100, -90)]
    public void The_view_rests_on_each_field_and_turns_between(float angle, float yaw) =>
        Assert.Equal(yaw, RingView.YawAt(Quaternion.FromAngles(0, angle, 0) * new Vector3(0, 0, 12)), .1f);
}
