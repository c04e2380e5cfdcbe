/*
 * Hides the object once it has been enabled for the given seconds; enabling it again restarts the
 * count.
 */
namespace Game;

/// <summary>Hides its object after a while.</summary>
public class GatherAutoDisactive : Component
{
    public float time;

    float timer;

    protected override void OnEnabled() => timer = 0;

    protected override void OnFrame()
    {
        timer += Time.Delta;
        if (timer >= time)
            Object.Active = false;
    }
}
