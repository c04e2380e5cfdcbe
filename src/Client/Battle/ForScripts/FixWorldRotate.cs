namespace Game;

/// <summary>Keeps its direction however its parent turns.</summary>
public class FixWorldRotate : Component
{
    /// <summary>In degrees.</summary>
    public Vector3 fixedRotate;

    protected override void OnFrame() => Place.Angles = fixedRotate;
}
