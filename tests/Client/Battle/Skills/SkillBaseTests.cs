/*
 * Tests what a spawned skill does whatever its parts are: whom it hits, where it begins, which
 * side it strikes, what it touches and how it reads its numbers. Each test makes a template from a
 * piece of XML and spawns a copy of it through Cast or SpawnSkill. Despawn gives the copy back for
 * reuse, so nothing of one use may last into the next. Affected names those hit since it was last
 * read, so the order of its calls matters.
 */
using Game;

namespace Tests.Battle;

public class SkillBaseTests : SkillTest
{
    const SkillAffectIndex First = SkillAffectIndex.AffectIndex_1;

    [Fact]
    public void A_hit_is_rolled_once_in_a_use()
    {
        // So high a value makes the enemy dodge whatever is rolled.
        enemy.dodge = 1e6f;
        var (dodges, template) = (0, Skill(""));
        enemy.DoDodge += () => dodges++;
        var skill = Cast(template);
        skill.Affect(First, enemy);
        // This is another component of the same enemy. The roll must be kept for the character and
        // not for the component, so DoDodge is raised once, and a dodged hit isn't entered in
        // CharacterAffected.
        skill.Affect(First, enemy.characterState);
        Assert.Equal(("", 1, 0), (Affected(), dodges, skill.CharacterAffected.Count));

        // Allies and objects are always affected, and a skill without a caster never misses.
        hero.dodge = 1e6f;
        skill.Affect(First, hero);
        enemy.Object.Tag = LayerManager.ins.DestructibleThing;
        skill.Affect(First, enemy);
        enemy.Object.Tag = "";
        skill.skillInfo.user = null;
        skill.Affect(First, enemy);
        Assert.Equal("hero enemy enemy", Affected());

        // The next use of the same copy rolls again.
        skill.Despawn();
        // Despawning twice must do no harm: the next Cast still gets this same copy.
        skill.Despawn();
        enemy.dodge = 0;
        Assert.Same(skill, Cast(template));
        skill.Affect(First, enemy);
        Assert.Equal("enemy", Affected());
    }

    /// <summary>
    /// The first word of info chooses the place and the second the direction. The hero stands at
    /// (1, 0, 0) and looks along x, the enemy at (3, 0, 0) along z. User and Target begin 1.2 above
    /// the feet, BuildIn takes position and rotation from the SkillInfo, and None leaves origin and
    /// direction as they are.
    /// </summary>
    [Theory]
    [InlineData("User User", 1, 1.2, 0, 1, 0)]
    [InlineData("MountPoint LookAtTarget", 0, 5, 0, 1, 0)]
    [InlineData("Target None", 3, 1.2, 0, 0, 1)]
    [InlineData("TargetFoot Target", 3, 0, 0, 0, 1)]
    [InlineData("BuildIn BuildIn", 7, 8, 9, -1, 0)]
    [InlineData("None None", 0, 0, 0, 0, 1)]
    public void It_begins_where_its_template_says(string info, float x, float y, float z, float forwardX, float forwardZ)
    {
        hero.transform.Position = new(1, 0);
        hero.transform.Rotation = Quaternion.Looking(Vector3.Right);
        var mount = new SceneObject("Mount").Place;
        mount.Position = new(0, 5);
        var template = Skill("", $"affectUnionType='Enemy' skillSpawnInfo='{info}'");
        var skill = SkillBase.SpawnSkill(template, new([], default)
        {
            user = hero, target = enemy, skillMountPoint = mount, position = new(7, 8, 9), rotation = Quaternion.Looking(-Vector3.Right),
        }, true);
        Assert.Equal(new Vector3(x, y, z), skill.Place.Position);
        var ahead = skill.Place.Forward;
        Assert.Equal((forwardX, forwardZ), (MathF.Round(ahead.X), MathF.Round(ahead.Z)));
    }

    [Theory]
    [InlineData(AffectUnionType.Self, CharacterUnion.Union_2)]
    [InlineData(AffectUnionType.Ally, CharacterUnion.Union_3)]
    [InlineData(AffectUnionType.Enemy, CharacterUnion.Union_12)]
    [InlineData(AffectUnionType.None, CharacterUnion.Union_5)]
    public void It_chooses_sides_as_its_user_does(AffectUnionType type, CharacterUnion sides)
    {
        (hero.characterAttack.allyUnion, hero.characterAttack.enemyUnion) = (CharacterUnion.Union_3, CharacterUnion.Union_12);
        var template = Skill("", $"affectUnionType='{type}'");
        Assert.Equal(sides, SkillBase.SpawnSkill(template, new([], CharacterUnion.Union_5) { user = hero }, true).skillInfo.affectUnion);
        // With false as the last argument the template's type isn't applied, and the union given
        // in the SkillInfo stays for each type.
        Assert.Equal(CharacterUnion.Union_5, SkillBase.SpawnSkill(template, new([], CharacterUnion.Union_5), false).skillInfo.affectUnion);
    }

    [Fact]
    public void Who_touches_it_enters_once_and_stays()
    {
        var skill = Cast(Skill("<SphereCollider isTrigger='true' radius='1'/>"));
        int entered = 0, stays = 0, walls = 0;
        // Anyone but the enemy adds 100, so a wrong character can't pass for the single entry
        // expected.
        skill.doSkillTriggerEnter += character => entered += character == enemy.characterState ? 1 : 100;
        skill.DoSkillTriggerStay += _ => stays++;
        skill.doSkillTriggerWall += () => walls++;
        var wall = new SceneObject("Wall") { Tag = "wall" };
        wall.Add<BoxCollider>();
        enemy.transform.Position = skill.Place.Position = wall.Place.Position = new(50, 0);
        Frames(5);
        Assert.Equal((1, true, true), (entered, stays > 0, walls > 0));
        // He leaves and comes back within the same use, which must not count as a second entry.
        enemy.transform.Position = new(90, 0);
        Frames(5);
        enemy.transform.Position = new(50, 0);
        Frames(5);
        Assert.Equal(1, entered);
    }

    [Fact]
    public void Its_numbers_are_fixed_or_come_with_the_use()
    {
        // The arguments of this use are 3, 40 and null, counted from 0, so “arg 1” reads 40. A
        // plain number has the index -1 and is its own value.
        var skill = Cast(Skill("<SkillDamageSimple damagePower='arg 1'/>"), null, null, 3, 40, null);
        var arg = skill.Object.Get<SkillDamageSimple>()!.damagePower;
        Assert.Equal((1, 40), (arg.argIndex, arg.Value(skill)));
        Assert.Equal((-1, 2.5f), (((SkillArg)2.5f).argIndex, ((SkillArg)2.5f).Value(skill)));
        // Index 2 holds null: the value falls back to -1 and an error is logged, which counts from
        // 1 and so names number 3.
        Assert.Equal(-1, new SkillArg { argIndex = 2 }.Value(skill));
        Assert.Contains("技能：skill，参数号：3，值为NULL，请检查", TakeError());
    }

    [Fact]
    public void Casts_leave_no_garbage()
    {
        var template = Skill("<SkillAffectTargetAtSpawn/><SkillAffectTeamDelay/><SkillAffectRandomEnemyDelay/><SkillDamageSimple/><SkillAutoDespawn time='.05'/>");
        // One SkillInfo serves all casts, so that the test's own objects don't count as garbage.
        var use = new SkillInfo([], default) { user = hero, target = enemy };
        (hero.HPMax, hero.HP, enemy.HPMax, enemy.HP) = (1e9f, 1e9f, 1e9f, 1e9f);
        void Cast()
        {
            SkillWitness.Seen.Clear();
            SkillBase.SpawnSkill(template, use, true);
            Frames(5);
        }
        // The first casts fill pools and lists and get the code compiled; only later ones show
        // what a cast costs.
        for (var i = 0; i < 50; i++)
            Cast();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 100; i++)
            Cast();
        // The counter only grows, whatever is collected meanwhile. At most 1000 bytes in 100 casts
        // is 10 for each, less than a single object would take.
        Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1000);
    }
}
