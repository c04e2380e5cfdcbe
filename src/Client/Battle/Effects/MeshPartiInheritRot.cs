namespace Game;

/// <summary>New particles are turned as something else is.</summary>
public class MeshPartiInheritRot : Component
{
    public Particles ps;

    /// <summary>Else its own object.</summary>
    public Place? inheritFrom;

    /// <summary>Degrees.</summary>
    public float offset;

    protected override void OnFrame() => ps.StartTurn = (inheritFrom ? inheritFrom : Place).Angles.Y + offset;
}
