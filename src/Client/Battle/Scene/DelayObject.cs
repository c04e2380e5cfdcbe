namespace Game;

/// <summary>An object that is shown when its turn has come.</summary>
public class DelayObject
{
    public SceneObject gameObject;

    /// <summary>Seconds until the next one's turn.</summary>
    public float time;
    public bool disableWhenEnd = true;
}
