/*
 * Checks how a camera turns world points into screen and viewport points and back, and in which
 * order the cameras of a scene come. Make gives a test a fresh camera on its own object, and Near
 * lets two vectors differ by rounding. Z of a screen or viewport point is the distance ahead of
 * the camera, and the way back to the world needs it.
 */
namespace Tests;

public class CameraTests : GameTest
{
    static Camera Make(bool orthographic = false)
    {
        var camera = new SceneObject("Eye").Add<Camera>();
        camera.Orthographic = orthographic;
        return camera;
    }

    [Fact]
    public void UI_camera_shows_the_design_size_at_ten_pixels_a_unit()
    {
        var camera = Make(orthographic: true);
        // Size is half the height seen: 2 × 96 units on 1920 pixels make ten pixels a unit, so a
        // step of .1 moves the point from 540 to 541.
        camera.Size = 96;
        camera.Place.Position = new Vector3(0, 0, -100);

        Assert.Equal(new Vector3(540, 960, 100), camera.WorldToScreen(Vector3.Zero), Near);
        Assert.Equal(new Vector3(541, 960, 100), camera.WorldToScreen(new Vector3(.1f, 0)), Near);
        Assert.Equal(new Vector3(1080, 1920, 100), camera.WorldToScreen(new Vector3(54, 96)), Near);
        Assert.Equal(new Vector3(-54, -96, 0), camera.ScreenToWorld(new Vector3(0, 0, 100)), Near);
    }

    [Fact]
    public void Right_is_right_and_farther_is_smaller()
    {
        var camera = Make();
        var near = camera.WorldToViewport(new Vector3(1, 1, 10));
        var far = camera.WorldToViewport(new Vector3(1, 1, 20));

        Assert.True(near.X > .5f && near.Y > .5f);
        Assert.True(far.X > .5f && far.X < near.X);
        Assert.Equal(20, far.Z, .001f);

        // Turned to the right, it sees what lies ahead further left.
        camera.Place.Angles = new Vector3(0, 10, 0);
        Assert.True(camera.WorldToViewport(new Vector3(0, 0, 10)).X < .5f);
    }

    [Theory]
    [InlineData(false, 0, 0, 1, 1)]
    [InlineData(true, 0, 0, 1, 1)]
    [InlineData(false, .25f, .5f, .5f, .5f)]
    [InlineData(true, .25f, .5f, .5f, .5f)]
    public void Points_come_back_from_the_screen(bool orthographic, float x, float y, float width, float height)
    {
        var camera = Make(orthographic);
        camera.Viewport = new Rect(x, y, width, height);
        camera.Place.Position = new Vector3(3, 4, -20);
        camera.Place.Angles = new Vector3(10, -20, 30);
        var point = new Vector3(1, 2, 3);

        var onScreen = camera.WorldToScreen(point);
        Assert.Equal(point, camera.ScreenToWorld(onScreen), Near);
        Assert.Equal(camera.WorldToViewport(point), camera.ScreenToViewport(onScreen), Near);

        var ray = camera.ScreenRay(onScreen);
        // With a direction of length one, this is how far along the ray the point lies. Only if
        // the ray passes through the point does At give it back.
        var along = Vector3.Dot(point - ray.Origin, ray.Direction);
        Assert.Equal(point, ray.At(along), Near);
        Assert.True(along > 0);
    }

    [Fact]
    public void Cameras_draw_by_depth_and_the_main_one_is_tagged()
    {
        Assert.Null(Camera.Main);
        var (above, below) = (Make(), Make());
        // The camera made last gets the lower depth, so the order of creation alone would not
        // pass.
        below.Depth = -1;
        above.Object.Tag = "MainCamera";

        Assert.Equal([below, above], Camera.All);
        Assert.Same(above, Camera.Main);
        above.Active = false;
        Assert.Null(Camera.Main);
    }

    static bool Near(Vector3 a, Vector3 b) => Vector3.Distance(a, b) < .01f;
}
