/*
 * Adds up frame time until it passes DelayTime, then shows the object once. Disabling clears the
 * count and hides the object, so the delay can run again.
 */
namespace Game;

/// <summary>Shows a part of an effect after a delay.</summary>
public class EffectDelay : Component
{
    public float DelayTime;
    public SceneObject EffectNeedDelay;

    float delayedTime;

    protected override void OnStarted() => EffectNeedDelay.Active = false;

    protected override void OnFrame()
    {
        if (delayedTime > DelayTime)
            return;
        delayedTime += Time.Delta;
        if (delayedTime > DelayTime)
            EffectNeedDelay.Active = true;
    }

    protected override void OnDisabled()
    {
        delayedTime = 0;
        EffectNeedDelay.Active = false;
    }
}
