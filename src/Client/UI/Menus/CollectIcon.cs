namespace GameUI;

/// <summary>A symbol that things fly to in battle. It swells as each of them arrives.</summary>
public abstract class CollectIcon : Component
{
    /// <summary>The duration of a pulse in seconds.</summary>
    public float time = .2f;

    /// <summary>The scale during a pulse, over a time from 0 to 1.</summary>
    public Curve scaleCurve;

    float timer;

    protected override void OnCreated() => timer = time;

    protected override void OnFrame()
    {
        if (timer >= time)
            return;
        timer += Time.Delta;
        Place.LocalScale = Vector3.One * scaleCurve.At(timer / time);
    }

    public void Collect() => timer = 0;
}
