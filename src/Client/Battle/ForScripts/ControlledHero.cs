/*
 * Follows a target by copying its position and rotation each frame. The object starts hidden, and
 * SetTarget shows it.
 */
namespace Game;

/// <summary>Marks the hero that the player controls.</summary>
public class ControlledHero : Singleton<ControlledHero>
{
    Place? _target;

    protected override void OnCreated()
    {
        base.OnCreated();
        Object.Active = false;
    }

    public void SetTarget(Place target)
    {
        // Switched off and on again, so that even a marker already shown restarts.
        Object.Active = false;
        _target = target;
        Object.Active = true;
    }

    protected override void OnFrame()
    {
        if (!_target)
            return;
        Place.Position = _target.Position;
        Place.Rotation = _target.Rotation;
    }
}
