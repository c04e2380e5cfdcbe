/*
 * Feeds made-up frame times to Quality.Watch and checks when the static quality level falls or
 * rises. The steps of the test build on each other, because the level and the waiting time carry
 * over from one to the next, so their order and lengths matter.
 */
namespace Tests.Models;

public sealed class QualityTests : GameTest
{
    static void Watch(int frames, float seconds)
    {
        for (var i = 0; i < frames; i++)
            Quality.Watch(seconds);
    }

    [Fact]
    public void It_falls_while_frames_take_too_long_and_rises_when_they_have_long_been_fast()
    {
        Watch(600, .05f);
        Assert.Equal(3, Quality.Level); // Without models on screen, lowering the quality would not help.

        var scenery = new SceneObject("Things").Add<Scenery>();
        scenery.IsVisible = true;
        for (var i = 0; i < 10; i++)
        {
            // Three slow seconds followed by about one fast second, ten times over, must not add
            // up to a fall.
            Watch(60, .05f);
            Watch(60, .016f);
        }
        Assert.Equal((3, true, true), (Quality.Level, Quality.Smooth, Quality.Outlines));
        Watch(120, .03f);
        Assert.Equal((2, false, true), (Quality.Level, Quality.Smooth, Quality.Outlines));
        // 600 frames of .016 are 9.6 seconds, too short for a rise.
        Watch(600, .016f);
        Assert.Equal(2, Quality.Level);
        Watch(600, .05f);
        Assert.Equal((1, false), (Quality.Level, Quality.Outlines));
        // 1800 frames of .016 are 28.8 seconds: enough for the first rise, while the next one
        // needs both of the following stretches.
        Watch(15 * 120, .016f);
        Assert.Equal((2, true), (Quality.Level, Quality.Outlines));
        Watch(15 * 120, .016f);
        Assert.Equal(2, Quality.Level); // Each further try waits twice as long.
        Watch(15 * 120, .016f);
        Assert.True(Quality.Level == 3 && Quality.Smooth && Quality.Shadows);
    }
}
