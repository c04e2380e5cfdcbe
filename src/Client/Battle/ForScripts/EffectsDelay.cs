/*
 * Runs one clock for the whole list and shows each part when the clock reaches its delay.
 * Disabling resets the clock and hides the parts.
 */
namespace Game;

/// <summary>Shows the parts of an effect, each after its own delay.</summary>
public class EffectsDelay : Component
{
    public class DelayInfo
    {
        public float DelayTime;
        public SceneObject EffectNeedDelay;
    }

    public DelayInfo[] EffectsNeedDelay = [];

    float delayedTime;

    protected override void OnStarted() => Hide();

    protected override void OnFrame()
    {
        delayedTime += Time.Delta;
        // Delays are not added up: parts with 1 and 3 appear at 1 and 3 seconds.
        foreach (var part in EffectsNeedDelay)
            if (part.DelayTime <= delayedTime)
                part.EffectNeedDelay.Active = true;
    }

    protected override void OnDisabled()
    {
        delayedTime = 0;
        Hide();
    }

    void Hide()
    {
        foreach (var part in EffectsNeedDelay)
            part.EffectNeedDelay.Active = false;
    }
}
