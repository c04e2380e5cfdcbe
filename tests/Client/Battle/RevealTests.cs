/*
 * Switches on a VictoryAnimation with four items and reads after each stretch of time which of its
 * parts are active.
 */
using GameUI;

namespace Tests.Battle;

public class RevealTests : GameTest
{
    [Fact]
    public void Parts_appear_in_turn_and_one_without_a_time_is_waited_for()
    {
        var parts = Enumerable.Range(0, 4).Select(i => new SceneObject($"{i}")).ToArray();
        var root = new SceneObject("victory") { Active = false };
        root.Add<VictoryAnimation>().items =
            [new() { target = parts[0], time = .2f }, new() { target = parts[1] }, new() { target = parts[2], time = 9 }, new() { target = parts[3] }];
        root.Active = true;
        string Shown() => string.Concat(parts.Where(part => part.Active).Select(part => part.Name));

        Frames();
        Assert.Equal("0", Shown());
        // The first item has .2 seconds, so .3 brings the second. That one has no time and holds
        // up the third until it is itself switched off.
        Seconds(.3f);
        Assert.Equal("01", Shown());
        Seconds(1);
        Assert.Equal("01", Shown());
        parts[1].Active = false;
        Frames();
        Assert.Equal("02", Shown());
    }
}
