namespace Game;

/// <summary>Gives new particles the yaw of another object.</summary>
public class MeshPartiInheritRot : Component
{
    public Particles ps;

    /// <summary>Null uses this object.</summary>
    public Place? inheritFrom;

    /// <summary>In degrees.</summary>
    public float offset;

    protected override void OnFrame() => ps.StartTurn = (inheritFrom ? inheritFrom : Place).Angles.Y + offset;
}
