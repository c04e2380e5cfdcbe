/*
 * Checks how CharacterManager finds fighters by distance, life, radius and angle. Fighters are
 * placed at chosen spots with chosen life, so that each search has one right answer and a tempting
 * wrong one. The last test demands that repeated searches allocate nothing.
 */
using Game;

namespace Tests.Battle;

public class RegistryTests : BattleTest
{
    const CharacterUnion Heroes = CharacterUnion.Union_2, Enemies = CharacterUnion.Union_4;

    static CharacterManager All => CharacterManager.Ins;

    [Fact]
    public void Finds_targets_by_distance_and_life()
    {
        CharacterHealth one = Fighter(Heroes, life: 50), two = Fighter(Heroes);
        // An ally is already there, so null shows that he is not taken for an enemy.
        Assert.Null(All.FindNearstEneny(one));
        // The first two are equally far away, at 3 on either side. The one created first wins the
        // tie.
        CharacterHealth near = Fighter(Enemies, new(3, 0), 100), twin = Fighter(Enemies, new(-3, 0), 400), far = Fighter(Enemies, new(9, 0), 200), dead = Fighter(Enemies, new(20, 0));
        // Nearest of all and with the most life, this would win two of the searches if things that
        // can be destroyed counted as enemies.
        var thing = Fighter(Enemies, new(1, 0), 9999);
        thing.Object.Tag = LayerManager.ins.DestructibleThing;
        (near.HP, twin.HP, far.HP, dead.HP) = (90, 100, 80, 0);
        two.HP = 90;

        void Finds(CharacterHealth? expected, CharacterCom? found) => Assert.Same(expected?.characterState, found);
        Finds(near, All.FindNearstEneny(one));
        Finds(twin, All.FindHighestHealthEnemy(one));
        Finds(far, All.FindLowestHealthEnemy(one));
        // The shares are 90 of 100, 100 of 400 and 80 of 200. So the second is lowest with 25%,
        // though the third has fewer points. The dead one with 0 is passed over.
        Finds(twin, All.FindLowestPctHealthEnemy(one));
        Finds(two, All.FindLowestPctHealthTeam(one));
        Finds(one, All.GetAliveAlly(two));
        // This list, unlike the searches, keeps the dead one, but still leaves out the thing.
        Assert.Equal([near.characterState, twin.characterState, far.characterState, dead.characterState], All.GetAllEnemy(one)[Enemies]);

        // The report of a death is enough to take him out of the search, although he still has 90
        // life.
        GameEvent.Ins.OnCharacterDead(CharacterKind.Enemy, near, one);
        Finds(twin, All.FindNearstEneny(one));
    }

    [Theory]
    [InlineData(3, 360, "front side back")] // The body extends .4 beyond its position.
    [InlineData(2.5, 360, "front side")]
    [InlineData(3, 180, "front side")]
    [InlineData(3, 179, "front")]
    [InlineData(1, 360, "")]
    public void Looks_around_and_ahead(float radius, float angle, string expected)
    {
        var center = Fighter(Heroes);
        Fighter(Enemies, new(0, 0, 2)).Object.Name = "front";
        Fighter(Enemies, new(2, 0)).Object.Name = "side";
        // At 3.4 he is just touched by a radius of 3, since his body reaches .4 towards the
        // centre.
        Fighter(Enemies, new(0, 0, -3.4f)).Object.Name = "back";
        // Stands nearer than the others and would turn up in the results if inactive fighters were
        // found.
        Fighter(Enemies, new(0, 0, 1)).Object.Active = false;
        // An angle is halved to both sides: 180 still includes the one exactly at 90 degrees, 179
        // ends at 89.5.
        var found = angle == 360 ? All.OverlapSphere(Vector3.Zero, radius, Enemies) : All.OverlapSector(center.transform, radius, angle, Enemies);
        Assert.Equal(expected, string.Join(' ', found.Values.SelectMany(side => side).Select(character => character.Object.Name)));
        // A side of which nobody is found has no entry at all, rather than an empty list.
        Assert.Equal(expected != "", found.ContainsKey(Enemies));
    }

    [Fact]
    public void Searches_leave_no_garbage()
    {
        var seeker = Fighter(Heroes);
        for (var i = 0; i < 10; i++)
            Fighter(Enemies, new(i, 0, i % 3));
        // Handed over by reference and kept between the searches, so that its lists can be filled
        // again.
        var found = new Dictionary<CharacterUnion, List<CharacterCom>>();
        void Search()
        {
            All.FindNearstEneny(seeker);
            All.FindLowestPctHealthTeam(seeker);
            All.OverlapSphere(Vector3.Zero, 5, Enemies, ref found);
        }
        Search();
        Search(); // The first search allocates the lists that later ones reuse.
        Assert.Equal(0, Allocations.Of(() =>
        {
            for (var i = 0; i < 100; i++)
                Search();
        }));
    }
}
