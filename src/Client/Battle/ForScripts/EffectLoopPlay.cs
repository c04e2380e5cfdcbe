namespace Game;

/// <summary>Replays parts of an effect at an interval.</summary>
public class EffectLoopPlay : Component
{
    /// <summary>Seconds until the first time, and from one time to the next.</summary>
    public float DelayTime, LoopTime;
    public SceneObject[] EffectNeedCall = [];

    float Timer;
    bool Frist = true;

    protected override void OnStarted() => Show(false);

    protected override void OnFrame()
    {
        if (Timer >= (Frist ? DelayTime : LoopTime))
        {
            Frist = false;
            Timer = 0;
            Show(false);
            Show(true);
        }
        Timer += Time.Delta;
    }

    protected override void OnDisabled()
    {
        Frist = true;
        Timer = 0;
        Show(false);
    }

    void Show(bool shown)
    {
        foreach (var part in EffectNeedCall)
            part.Active = shown;
    }
}
