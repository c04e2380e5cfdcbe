using Game;

namespace Tests.Battle;

public class FormationTests : BattleTest
{
    readonly HeroGroup group;

    public FormationTests()
    {
        var road = new SceneObject("road").Add<WalkArea>();
        road.Points = [new(-20, -20), new(20, -20), new(20, 400), new(-20, 400)];
        group = HeroGroup.CreateHeroGroup(Vector3.Zero, Quaternion.Identity)!.Get<HeroGroup>()!;
    }

    HeroFormationController Join(int slot, Vector3 at)
    {
        var hero = Champion(CharacterUnion.Union_2, at, slot).Object.Get<Hero>()!;
        hero.characterAttack.AutoFindTarget = hero.characterAi.AutoFindPath = false;
        group.AddHero(hero);
        return hero.heroFormationController!;
    }

    [Fact]
    public void Walks_in_its_places_rests_for_a_fight_and_comes_together_again()
    {
        HeroFormationController first = Join(0, new(2, 0, 1)), second = Join(1, new(-2, 0, -1));
        group.Realign();
        Assert.Same(first.c, Hero.currentControledHero!.c);
        Assert.Equal(new(2, 0, 6), first.relativeLocationWithGroup);
        Seconds(3);
        Assert.InRange(group.Place.Position.Z, 13, 16);
        Keep(first, second);

        group.OnBattlePreparationEnter();
        GameManager.ins.NotInBattle = false;
        group.OnBattleEnter();
        Frames(2);
        var stopped = group.Place.Position;
        second.transform.Position -= new Vector3(0, 0, 8);
        Seconds(1);
        group.OnBattleOver();
        Assert.True(group.inBattle);
        Assert.Equal(stopped, group.Place.Position);

        GameManager.ins.NotInBattle = true;
        group.OnBattleOver();
        Frames(2);
        Assert.Equal(10, second.characterControl.agent.Speed);
        Seconds(4);
        Keep(first, second);
        Assert.True(group.Place.Position.Z > stopped.Z + 10);

        first.characterHealth.Suicide();
        Assert.Equal([second], group.players);

        static void Keep(params HeroFormationController[] places) => Assert.All(places, place => Assert.InRange(place.DistanceFromOwnLocation, 0, 1));
    }

    [Theory]
    [InlineData(3, -2)]
    [InlineData(6, 1)]
    public void Up_to_five_gather_around_the_group(int count, float firstZ)
    {
        var members = new HeroFormationController[count];
        for (var i = 0; i < count; i++)
            members[i] = Join(i % 5, new(i, 0, i switch { 0 => 1, 1 => 2, _ => 6 }));
        group.Realign();
        Assert.Equal(firstZ + 5, members[0].transform.Position.Z, 4);
    }

    [Fact]
    public void There_is_only_one()
    {
        Frames();
        Assert.Equal(new(0, 0, 180), group.RoadLineEndPoint);
        Assert.Null(HeroGroup.CreateHeroGroup(Vector3.Zero, Quaternion.Identity, Vector3.One));
        Assert.Equal("heroGroup already exists", TakeError());
    }
}
