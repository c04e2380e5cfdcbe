namespace Game;

public class DelayObject
{
    public SceneObject gameObject;

    /// <summary>Seconds until the next object is shown.</summary>
    public float time;
    public bool disableWhenEnd = true;
}
