/*
 * A component whose overrides each add a word to one list, which tests read as a single text
 * through Calls.
 */
namespace Tests.Objects;

/// <summary>Writes down its calls.</summary>
public class Probe : Component
{
    /// <summary>
    /// Shared by all probes, so their words mix in the order of the calls, and kept between tests
    /// until Forget clears it.
    /// </summary>
    static readonly List<string> calls = [];

    /// <summary>The calls in this test so far, or since <see cref="Forget"/>.</summary>
    public static string Calls => string.Join(' ', calls);

    static void Note(string call) => calls.Add(call);

    public static void Forget() => calls.Clear();

    protected internal override void OnCreated() => Note("created");
    protected internal override void OnEnabled() => Note("enabled");
    protected internal override void OnStarted() => Note("started");
    protected internal override void OnFrame() => Note("frame");
    protected internal override void OnLateFrame() => Note("late");
    protected internal override void OnDisabled() => Note("disabled");
    protected internal override void OnDestroyed() => Note("destroyed");
}
