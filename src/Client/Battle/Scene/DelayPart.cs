namespace Game;

/// <summary>Animations that play when their turn has come.</summary>
public class DelayPart
{
    public ClipPlayer[] animations = [];

    /// <summary>Seconds until the next ones' turn.</summary>
    public float time;
}
