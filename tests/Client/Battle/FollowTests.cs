using Game;
using GameUI;

namespace Tests.Battle;

public class FollowTests : BattleTest
{
    readonly Place target = new SceneObject("target").Place;
    readonly SceneObject shown = new("shown");
    readonly UIFollowTarget mark;

    /// <summary>The battle is seen from above the origin, the interface at a tenth of a unit for each pixel.</summary>
    public FollowTests()
    {
        var view = new SceneObject("view");
        view.Place.Position = new(0, 10);
        view.Place.Angles = new(90, 0);
        var camera = view.Add<Camera>();
        (camera.Orthographic, camera.Size) = (true, 16);
        view.Add<QarnCamera>();
        var screen = new SceneObject("interface");
        screen.Place.Position = new(0, 0, -100);
        var flat = screen.Add<Camera>();
        (flat.Orthographic, flat.Size) = (true, 96);
        screen.Add<MainUICamera>();
        mark = new SceneObject("mark").Add<UIFollowTarget>();
        (mark.target, mark.goHide) = (target, shown);
    }

    /// <summary>6 units on the ground are 36 of the interface.</summary>
    [Theory]
    [InlineData(false, 2, 6, 12, 36, true)]
    [InlineData(false, 0, 20, 0, 120, true)]
    [InlineData(true, 2, 6, 12, 36, true)]
    [InlineData(true, 0, 20, 0, 0, false)]
    public void Marks_stay_over_their_target(bool onlyVisible, float x, float z, float right, float up, bool visible)
    {
        mark.disableIfInvisible = onlyVisible;
        target.Position = new(x + .05f, 0, z + .05f);
        Frames(2);
        Assert.Equal((new Vector3(right, up), visible), (mark.Place.LocalPosition, shown.Active));
    }
}
