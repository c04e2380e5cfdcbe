namespace Game;

/// <summary>From where a beat is seen. Its place on the <see cref="Stage"/> is the middle of the picture, or the way there from whom it follows.</summary>
public class CameraShot : Component
{
    public BeatKind For;

    /// <summary>Whether it shows what follows the blow.</summary>
    public bool AfterBlow;

    /// <summary>Whom it follows. Without anybody it shows the stage.</summary>
    public Role Of;

    /// <summary>How many metres the picture shows from side to side.</summary>
    public float Wide = 5;

    /// <summary>How steeply it looks down, how far it has gone round to the right, and how far the horizon is tilted, in degrees.</summary>
    public float Pitch = 15, Round, Roll;

    /// <summary>The same after a second, from where it goes on slowly, and how many metres less it shows then.</summary>
    public float Drift, Closer;

    /// <summary>The real seconds of the way there. 0 cuts.</summary>
    public float Lag = .25f;

    /// <summary>Whether only the one whom it follows is seen, or all in the beat if it follows nobody, without numbers, bars and controls.</summary>
    public bool IsAlone;
}
