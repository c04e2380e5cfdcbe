/*
 * Checks that a shake of the main camera ends after its last swing and reports it once. A shake in
 * game time must stand still at scale 0, while one in real time ends regardless.
 */
namespace Tests.Effects;

public class CameraShakeTests : GameTest
{
    [Theory]
    [InlineData(true, 0, false)]
    [InlineData(true, 1, true)]
    [InlineData(false, 0, true)]
    public void It_ends_after_its_shakes_in_its_own_time(bool gameTime, float scale, bool ends)
    {
        new SceneObject("Camera") { Tag = "MainCamera" }.Add<Camera>();
        var ended = 0;
        CameraShake.ShakeAll(3, Vector3.One, Vector3.Zero, .02f, 50, .5f, gameTime: gameTime, finished: () => ended++);
        Time.Scale = scale;
        Frames(10); // Three shakes last π × 3 ÷ 50 seconds.
        // The shake lasts about .188 seconds, so its end must fall between the tenth and the
        // thirteenth frame.
        Assert.Equal(0, ended);
        Frames(3);
        Assert.Equal(ends ? 1 : 0, ended);
        Assert.NotEqual(ends, Camera.Main!.Object.Get<CameraShake>()!.Shaking);
    }
}
