namespace Game;

/// <summary>
/// Gives a camera's followers the pose back in which they left it, before they move it on. Until then it stays as it is shown, so
/// that taps and floating texts find their place.
/// </summary>
public class FollowedPose : Component
{
    protected override void OnLateFrame() => FightFraming.instance?.ReturnPose();
}
