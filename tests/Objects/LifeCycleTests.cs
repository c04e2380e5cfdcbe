/*
 * Takes one Probe through creation, a frame, switching off and on, and destruction, and compares
 * the calls it noted.
 */
namespace Tests.Objects;

public class LifeCycleTests : GameTest
{
    /// <summary>
    /// The list of calls is static and may hold those of an earlier test.
    /// </summary>
    public LifeCycleTests() => Probe.Forget();

    [Fact]
    public void A_component_gets_its_calls_in_their_order()
    {
        var o = new SceneObject("a");
        var probe = o.Add<Probe>();
        Assert.Equal("created enabled", Probe.Calls);
        Frames();
        Assert.Equal("created enabled started frame late", Probe.Calls);
        o.Active = false;
        o.Active = true;
        // Destruction waits for the next frame: until then the object still counts as alive.
        o.Destroy();
        Assert.True(o);
        Frames();
        Assert.Equal("created enabled started frame late disabled enabled frame late disabled destroyed", Probe.Calls);
        Assert.False(o);
        Assert.True(probe == null);
    }
}
