/*
 * Checks a point test, a row of locks and a mask with a hole by the geometry or visibility they
 * produce.
 */
using GameUI;
using ZorvPlugin;

namespace Tests;

public class ComponentTests : InterfaceTest
{
    /// <summary>
    /// The slanting side runs along x + y = 10, so (6, 6) with its sum of 12 lies outside.
    /// </summary>
    [Theory]
    [InlineData(1, 1, true)]
    [InlineData(6, 6, false)]
    [InlineData(-1, 5, false)]
    public void Points_in_a_polygon(float x, float y, bool inside) =>
        Assert.Equal(inside, ImageUtil.Contains(new(x, y), [new(0, 0), new(10, 0), new(0, 10)]));

    [Fact]
    public void The_last_locks_show()
    {
        var layout = Box(0, 0, 100, 100).Add<LockLayout>();
        layout.lockImgs = [Box(0, 0, 10, 10, layout.Object)];
        layout.SetLayout(3);
        Assert.Equal([true, true, true], layout.lockImgs.Select(image => image.Active));
        layout.SetLayout(1);
        Assert.Equal([false, false, true], layout.lockImgs.Select(image => image.Active));
        // Locks no longer needed are hidden from the front of the row, not destroyed.
        Assert.Equal(3, layout.Place.ChildCount);
    }

    [Fact]
    public void The_hole_in_the_mask_follows_its_target()
    {
        App.Television = true;
        var camera = new SceneObject().Add<Camera>();
        (camera.Orthographic, camera.Size) = (true, 5);
        var mask = new SceneObject().Add<QuadMask>();
        mask.Place.SetParent(camera.Place);
        mask.Material = Material.Find("UI/Default")!;
        mask.Init(camera);
        var points = mask.Object.Get<MeshRenderer>()!.Mesh!.Points;
        Assert.Equal(points[..4], points[4..]);

        // The camera shows 10 units of height and 108 pixels make one unit, so the hole is 2 by 1.
        mask.SetByWorld(new(0, 0, 10), new(216, 108));
        Assert.True(points[4..] is [var a, _, var c, _] && a == new Vector3(-1, -.5f, 0) && c == new Vector3(1, .5f, 0));
        // The outer corner stays at the picture's edge, 5 * 16 / 9.
        Assert.Equal(80 / 9f, points[2].X, .001f);
    }
}
