namespace Game;

/// <summary>Changes the camera's field of view when it is shown.</summary>
public class FOVHolder : Component
{
    public Curve curve = new();
    public float time;
    public bool atEnable;

    protected override void OnEnabled()
    {
        if (atEnable)
            FOVTween.StartAnimation(curve, time);
    }
}
