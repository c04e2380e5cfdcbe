namespace Game;

/// <summary>Animates the camera's field of view along a curve and then restores it.</summary>
public class FOVTween : Singleton<FOVTween>
{
    Camera camera;
    Curve curve = new();
    float time, timer, originFOV;

    protected override void OnCreated()
    {
        base.OnCreated();
        camera = Object.Get<Camera>()!;
        originFOV = camera.FieldOfView;
        Active = false;
    }

    /// <param name="curve">Degrees over a time from 0 to 1.</param>
    public static void StartAnimation(Curve curve, float time)
    {
        if (instance)
            instance.StartAnim(curve, time);
    }

    void StartAnim(Curve curve, float time)
    {
        this.curve = curve;
        this.time = time;
        timer = 0;
        Active = true;
    }

    protected override void OnFrame()
    {
        timer += Time.Delta;
        camera.FieldOfView = curve.At(timer / time);
        if (timer >= time)
            Active = false;
    }

    protected override void OnDisabled() => camera.FieldOfView = originFOV;
}
