using GameClient;

namespace Tests.Stage;

/// <summary>Drives the fighter state machine the way fights do.</summary>
public class FighterStatesTests : GameTest
{
    readonly Animator animator;
    readonly Diary diary;

    public FighterStatesTests()
    {
        App.ContentFolder = BuiltContent.Folder;
        var o = new SceneObject("Fighter");
        o.Add<Figure>().Look = Engine.Look.Find("jiangjun");
        animator = o.Add<Animator>();
        animator.Machine = Resources.Load<StateMachine>("clips/fighter");
        diary = o.Add<Diary>();
    }

    public override void Dispose()
    {
        base.Dispose();
        App.ContentFolder = "";
    }

    void Shows(string state, string clip) => Assert.Equal((state, clip), (animator.State, animator.CurrentClip?.Name));

    [Fact]
    public void Swings_follow_each_other_and_hit_once_each()
    {
        Shows("stand", "idle.pole");
        animator.Object.Get<Figure>()!.Look = Engine.Look.Find("jianke");
        Frames();
        Shows("stand", "idle.blade");
        animator.Object.Get<Figure>()!.Look = Engine.Look.Find("jiangjun");
        animator.Set("run", true);
        Frames();
        Shows("run", "run");
        animator.Set("run", false);
        animator.Set("attack", true);
        animator.Fade("attack0", .08f);
        Seconds(.75f);
        Shows("attack0", "attack.pole");
        for (var i = 1; i < 3; i++)
        {
            animator.Trigger($"attack{i}");
            animator.Fade($"attack{i}", .08f);
            Seconds(.75f);
            Shows($"attack{i}", "attack.pole");
        }
        animator.Fade("attack0", .08f);
        Seconds(.2f);
        Shows("attack0", "attack.pole");
        Assert.Equal("hit hit hit", diary.Read());
        animator.Set("attack", false);
        Frames();
        Shows("stand", "idle.pole");
    }

    [Fact]
    public void Skills_blows_and_death_interrupt_what_is_going_on()
    {
        animator.Set("run", true);
        Seconds(.3f);
        animator.Set("run", false);
        animator.Set("skill2", true);
        Seconds(1.1f);
        Shows("skill2", "skill3");
        Assert.Equal("skill", diary.Read());
        animator.Set("skill2", false);
        animator.Trigger("stun");
        Frames(3);
        Shows("stun", "hurt");
        Seconds(.5f);
        Shows("stand", "idle.pole");

        animator.Set("faint", true);
        Frames(3);
        Shows("faint", "faint");
        animator.Set("faint", false);
        animator.Trigger("death");
        Seconds(3);
        Shows("death", "death");
        Assert.Equal((1, "dead"), (animator.NormalizedTime, diary.Read()));
        animator.Fade("idle0", .2f);
        Frames();
        Shows("idle0", "idle.pole");
    }

    [Fact]
    public void Winners_strike_their_whole_pose_unless_they_walk_on()
    {
        animator.Fade("cheer", .15f);
        Seconds(.8f);
        Shows("cheer", "win.salute");
        Seconds(2);
        Shows("stand", "idle.pole");
        animator.Fade("cheer", .15f);
        animator.Set("run", true);
        Frames(2);
        Shows("run", "run");
    }

    [Fact]
    public void Models_on_screens_pose_and_change_how_they_stand()
    {
        animator.Set("show", true);
        Frames();
        Shows("show", "win.salute");
        Seconds(3);
        Shows("uishow", "win.salute");
        animator.Set("show", false);
        animator.Set("jump", true);
        Frames(2);
        Shows("jump", "jump");
        animator.Set("jump", false);
        Frames();
        foreach (var number in (ReadOnlySpan<int>)[2, 1, 0])
        {
            animator.Set("IdleNum", number);
            Frames();
            Assert.Equal($"idle{number}", animator.State);
        }
        animator.Set("idle", true);
        Frames();
        Assert.Equal("idle", animator.State);
    }

    [Fact]
    public void Templates_bring_movement_and_ground()
    {
        var stage = Template.Read("""
            <Object>
                <Animator machine="clips/fighter"><also><PathAgent radius=".4" areas="5"/></also><Figure of="jianke"/></Animator>
                <ClipPlayer clip="idle.fan"/>
                <WalkArea number="2" points="0 0, 4 0, 4 4, 0 4" at="10 0 0"/>
                <WalkLink to="3 0 0" at="14 0 2"/>
            </Object>
            """, "stage.xml").Clone();
        Assert.Equal("idle.blade", stage.GetBelow<Animator>()!.CurrentClip!.Name);
        Assert.True(stage.GetBelow<ClipPlayer>()!.Playing);
        Assert.True(Navigation.Nearest(Vector3.Zero, 11, out var found, areas: 4) && found == new Vector3(10, 0, 0));
        Assert.False(Navigation.Nearest(Vector3.Zero, 11, out _, areas: 1));
    }
}
