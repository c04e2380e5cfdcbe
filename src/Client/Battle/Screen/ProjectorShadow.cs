using Game;

namespace Shadow;

/// <summary>Centres the ground shadows on a target. Without this component they follow the point that the camera looks at.</summary>
public class ProjectorShadow : Singleton<ProjectorShadow>
{
    /// <summary>Null follows the battle camera's target.</summary>
    public Place? Target;
    public Vector3 Offset;

    /// <summary>Half the width of the ground on which shadows fall.</summary>
    public float Size = GroundShadow.UsualWidth / 2;

    public void SetTarget(Place target) => Target = target;

    protected override void OnLateFrame()
    {
        if (Target)
            Place.Position = Target.Position + Offset;
        else if (QarnCamera.Instance)
            Target = QarnCamera.Instance.Target;
        (GroundShadow.Middle, GroundShadow.Width) = (Place.Position, Size * 2);
    }

    protected override void OnDisabled() => (GroundShadow.Middle, GroundShadow.Width) = (null, GroundShadow.UsualWidth);
}
