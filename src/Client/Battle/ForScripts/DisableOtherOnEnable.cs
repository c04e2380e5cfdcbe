/*
 * Switches the listed objects off when enabled and on when disabled, whatever their state was
 * before. Missing entries are skipped.
 */
namespace Game;

/// <summary>Hides others while it is shown.</summary>
public class DisableOtherOnEnable : Component
{
    public SceneObject[] others = [];

    protected override void OnEnabled() => Show(false);
    protected override void OnDisabled() => Show(true);

    void Show(bool shown)
    {
        foreach (var other in others)
            if (other)
                other.Active = shown;
    }
}
