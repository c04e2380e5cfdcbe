/*
 * Tests the marks that show on the ground where a skill will strike: the rune a player aims with
 * and the warning before an enemy's skill. The constructor builds a leader with one unlocked slot,
 * a camera and a thin ground; Point projects a spot of that ground to the screen, feeds it as the
 * pointer and shows the rune for some frames. The runes sit behind one shared SkillRune, whose
 * currentRuneBase is what the tests examine. A rune stays hidden on its first ShowRune and appears
 * only when OnRuneOut and another ShowRune have followed, so the aiming tests keep to that order.
 */
using Game;

namespace Tests.Battle;

public class RuneTests : SkillTest
{
    readonly Hero leader;
    /// <summary>
    /// Both the player's runes and the enemies' warnings use it here. xUnit builds a new instance
    /// of the class for each test, so a test may change it without disturbing the others.
    /// </summary>
    readonly SkillRuneInfo aim = new() { runeType = SkillRuneType.Circle, reachRadius = 4 };

    /// <summary>A camera looks straight down at the ground, its middle over the origin.</summary>
    public RuneTests()
    {
        leader = hero.Object.Add<Hero>();
        leader.characterSkill.skillSlots = [new() { clientInfo = Battle.Heroes.Skill(), unlocked = true }];
        var view = new SceneObject("View");
        view.Place.Position = new(0, 10);
        view.Place.Angles = new(90, 0);
        view.Add<Camera>();
        view.Add<QarnCamera>();
        // The box is 8 wide and .2 high around the origin, so its top lies at y = .1 and its edges
        // at 4 on each side. The points and limits in the tests rest on these numbers.
        var ground = new SceneObject("Ground") { Layer = Layers.Number("t4m") };
        ground.Add<BoxCollider>().Size = new(8, .2f, 8);
    }

    static SkillRune Runes => SkillRune.Ins;

    void Point(float x, float z)
    {
        // The height of .1 is the top of the ground, so the ray back from the screen meets the
        // collider at the very x and z that were asked for.
        var at = QarnCamera.Instance.Cam.WorldToScreen(new(x, .1f, z));
        Input.Feed(new Vector2(at.X, at.Y), true);
        Runes.ShowRune(aim, false, false, leader);
        Frames();
    }

    /// <summary>
    /// Without assistance each kind shows its own mark in the size of reachRadius, 4. With it,
    /// Sector and Line both turn into a circle, whose size of 10 or 5 doesn't come from that
    /// radius.
    /// </summary>
    [Theory]
    [InlineData(SkillRuneType.Circle, false, "Circle", 4)]
    [InlineData(SkillRuneType.Fixed, false, "Fixed", 4)]
    [InlineData(SkillRuneType.Sector, false, "Sector", 4)]
    [InlineData(SkillRuneType.Sector, true, "Circle", 10)]
    [InlineData(SkillRuneType.Line, true, "Circle", 5)]
    public void Each_kind_has_its_mark(SkillRuneType kind, bool assists, string mark, float size)
    {
        aim.runeType = kind;
        Runes.ShowRune(aim, assists, false, leader);
        Assert.False(Runes.currentRuneBase!.Object.Active);
        Runes.OnRuneOut();
        Runes.ShowRune(aim, assists, false, leader);
        Frames();
        Assert.Equal((mark, size, true), (Runes.currentRuneBase.Object.Name, Runes.currentRuneBase.Place.LocalScale.X, Runes.currentRuneBase.Object.Active));
    }

    [Fact]
    public void A_circle_follows_the_pointer_over_the_ground()
    {
        Point(1, 1);
        Runes.OnRuneOut();
        Point(2, 3);
        var rune = (RuneCircle)Runes.currentRuneBase!;
        Assert.True(Vector3.Distance(new(2, .1f, 3), rune.targetPoint) < .01f, rune.targetPoint.ToString());
        Assert.Equal((true, rune.availableColor), (rune.canUseSkill, rune.mat.Color));
        // At z = 4.5 the pointer is past the edge of the ground at 4, so the rune must refuse: it
        // changes colour, ReleaseSkill returns false and the mark goes away.
        Point(0, 4.5f);
        Assert.Equal((false, rune.notAvailableColor), (rune.canUseSkill, rune.mat.Color));
        Assert.False(Runes.ReleaseSkill(0));
        Assert.False(rune.Object.Active);

        // Dragging back onto the button cancels the rune, and it disappears with its hero.
        Point(1, 1);
        Runes.OnRuneIn();
        Assert.False(Runes.ReleaseSkill(0));
        Runes.OnRuneOut();
        Point(1, 1);
        // The rune is brought out again first, so that its hiding belongs to the hero's death and
        // not to the cancelled release before.
        hero.Suicide();
        Assert.False(rune.Object.Active);
    }

    [Fact]
    public void A_line_points_to_where_the_pointer_meets_the_ground()
    {
        aim.runeType = SkillRuneType.Line;
        Point(1, 1);
        Runes.OnRuneOut();
        Point(-2, -3);
        // A line aims at y = 0, while the circle keeps the .1 of the surface. The tolerance of .01
        // is small enough to tell the two apart.
        Assert.True(Vector3.Distance(new(-2, 0, -3), Runes.currentRuneBase!.targetPoint) < .01f, Runes.currentRuneBase.targetPoint.ToString());
    }

    [Theory]
    [InlineData(SkillRuneType.Circle)]
    [InlineData(SkillRuneType.Line)]
    [InlineData(SkillRuneType.Sector)]
    public void Who_points_at_an_enemy_means_him_wherever_he_is_seen(SkillRuneType kind)
    {
        aim.runeType = kind;
        // The enemy stands at (3, 0, 0) but is drawn aside, so he is seen at (-2, 0, 2), where the
        // pointer goes. The target must still be the place where he stands.
        enemy.characterRenderer.Aside = new(-5, 0, 2);
        Point(1, 1);
        Runes.OnRuneOut();
        Point(-2, 2);
        Point(-2, 2);
        Assert.True(Vector3.Distance(enemy.transform.Position, Runes.currentRuneBase!.targetPoint) < .5f, Runes.currentRuneBase.targetPoint.ToString());
    }

    [Fact]
    public void A_flick_within_one_frame_aims_where_it_ends()
    {
        var at = QarnCamera.Instance.Cam.WorldToScreen(new(2, .1f, 3));
        Input.Feed(new Vector2(at.X, at.Y), true);
        Frames();
        // No frame runs from here to the release, so the aim has to be worked out within these
        // calls; a rune that waited for its next update would miss the pointer.
        Runes.ShowRune(aim, false, false, leader);
        Runes.OnRuneOut();
        Runes.ShowRune(aim, false, false, leader);
        Runes.ReleaseSkill(0);
        var rune = Runes.currentRuneBase!;
        Assert.True(rune.canUseSkill && Vector3.Distance(new(2, .1f, 3), rune.targetPoint) < .01f, rune.targetPoint.ToString());
    }

    [Fact]
    public void A_warning_fills_until_the_skill_comes()
    {
        enemy.characterSkill.skillSlots = [new() { TriggerTime = 2, skillObject = Skill("") }];
        enemy.characterSkill.skillSlots[0].skillObject!.runeInfo = aim;
        enemy.characterSkill.skillSlots[0].skillObject!.useDistance = 5;
        enemy.characterSkill.skillSlots[0].skillInfo = new([], default) { user = enemy };
        var warning = RunePreWarnBase.Show(enemy.characterSkill, new())!;
        // The enemy at (3, 0, 0) looks along z, and a useDistance of 5 puts the warning at (3, 0,
        // 5).
        Assert.Equal(new Vector3(3, 0, 5), warning.Place.Position);
        Seconds(1);
        // After 1 of the 2 seconds of TriggerTime the white part has half the full size of 4,
        // which is 2.
        Assert.InRange(warning.white.LocalScale.X, 1.95f, 2.05f);
        Seconds(1.1f);
        Assert.False(warning.Object.Active);
        warning.Hide();
        aim.ShowPreWarn = false;
        Assert.Null(RunePreWarnBase.Show(enemy.characterSkill, new()));
    }

    [Fact]
    public void A_stunned_enemy_takes_away_no_warning_but_his_own()
    {
        var (stunned, other) = (Prepare(), Prepare());
        Seconds(1.1f); // Both warnings have ended, and the next one shows in their place.
        other.OnSkillPrepare!(new(), other.skillSlots[0]);
        // His own warning has already run out, so this interruption must leave the other's alone,
        // even if the mark was once his.
        stunned.OnSkillInterupted!();
        Assert.True(IsWarned());
        other.OnSkillInterupted!();
        Assert.False(IsWarned());

        static bool IsWarned() => Scenes.FindAll<RunePreWarnBase>().Any(warning => warning.Object.ActiveInTree);

        CharacterSkill Prepare()
        {
            var skills = Enemy.SetPrefabToEnemy(Resources.Load<SceneObject>("hero/jianke")!.Clone()).characterSkill;
            skills.skillSlots = [new() { TriggerTime = 1, skillObject = Skill("") }];
            (skills.skillSlots[0].skillObject!.runeInfo, skills.skillSlots[0].skillInfo) = (aim, new([], default) { user = skills });
            skills.characterState.heroInfo = Battle.Heroes.Make(default, 1);
            // Raising the event by hand brings up the warning without a real cast.
            skills.OnSkillPrepare!(new(), skills.skillSlots[0]);
            return skills;
        }
    }

    [Fact]
    public void A_mark_covers_what_its_skill_strikes()
    {
        foreach (var file in Directory.GetFiles(Path.Combine(Repository.Root, "content/skill"), "*.xml"))
        {
            var name = Path.GetFileNameWithoutExtension(file);
            // Skills that don't load, have no circle or spawn elsewhere are passed over. The mark
            // is measured across, the area from its middle, and a target is touched at its skin: a
            // radius of 1.5 with a skin of .5 needs a mark of 4.
            if (Resources.Load<SceneObject>("skill/" + name)?.Get<SkillBase>() is { runeInfo: { runeType: SkillRuneType.Circle } mark } skill
                && skill.skillSpawnInfo.pos == SkillSpawnType.BuildIn && skill.Object.Get<SkillAffectOverlapAlive>() is { } area)
                Assert.True(MathF.Abs(mark.reachRadius - 2 * (area.Radius + hero.skinRadius)) < .01f, $"{name}: {mark.reachRadius}");
        }
    }
}
