/*
 * Checks three overlays in a bare scene: a finger that slides, a probe for the skills' range and a
 * dark hole that keeps to its target. The constructor sets up the main interface camera first, and
 * the hole's mask hangs below it. Each test then builds its own objects and lets time or frames
 * pass before it looks.
 */
using GameUI;
using ZorvPlugin;

namespace Tests;

/// <summary>The overlays that scripts may use and the shipped lessons do not.</summary>
public sealed class GuideOverlayTests : InterfaceTest
{
    readonly Camera camera = new SceneObject("interface").Add<Camera>();

    public GuideOverlayTests()
    {
        camera.Place.Position = new(0, 0, -10);
        camera.Orthographic = true;
        // Half the view's height at 100 pixels a unit, so 200 pixels on the screen are 2 units in
        // the scene.
        camera.Size = App.Height / 200f;
        camera.Object.Add<MainUICamera>();
    }

    [Fact]
    public void The_finger_slides_between_two_points_each_time_it_is_shown()
    {
        var slide = new SceneObject();
        var finger = new SceneObject().Add<TweenPosition>();
        finger.Place.SetParent(slide.Place);
        finger.Duration = 1;
        slide.Add<HelpFingerSlide>();
        foreach (var end in (float[])[4, -6])
        {
            slide.Active = true;
            slide.Get<HelpFingerSlide>()!.SetPositon(Vector3.Zero, new(end, 0, 0));
            Seconds(.5f);
            // Half of the one-second slide is over, and dividing by the end cancels the sign: 2 of
            // 4 and -3 of -6 both give .5.
            Assert.InRange(finger.Place.Position.X / end, .3f, .7f);
            Seconds(1);
            slide.Active = false;
        }
    }

    [Fact]
    public void A_held_pointer_tells_whether_it_is_in_the_skills_range()
    {
        var range = new SceneObject { Tag = "SkillRange" };
        range.Add<BoxCollider>();
        var probe = new SceneObject().Add<HelpTapCollider>();
        Hold(App.Width / 2, App.Height / 2);
        Hover(0, 0);
        Assert.True(probe.IsIn);
        Hold(0, 0);
        Assert.False(probe.IsIn);
    }

    [Fact]
    public void The_hole_stays_on_a_target_that_moves()
    {
        var mask = new SceneObject().Add<QuadMask>();
        mask.Place.SetParent(camera.Place);
        mask.Material = Material.Find("UI/Default")!;
        var target = new SceneObject().Place;
        mask.Object.Add<UpdateDarkHolePosition>().UpdatePosition(target, new(200, 200));
        target.Position = new(3, 2, 0);
        Frames();
        // The hole is 200 pixels wide, so this corner lies 1 unit left of and below the target:
        // (3, 2) gives (2, 1).
        var corner = mask.Object.Get<MeshRenderer>()!.Mesh!.Points[4];
        Assert.True(Vector3.Distance(corner, new(2, 1, 0)) < .01f, $"{corner}");
    }
}
