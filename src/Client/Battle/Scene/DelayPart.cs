namespace Game;

public class DelayPart
{
    public ClipPlayer[] animations = [];

    /// <summary>Seconds until the next part plays.</summary>
    public float time;
}
