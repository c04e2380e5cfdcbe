namespace Engine;

/// <summary>
/// Animates one value along a curve while enabled. At the end it disables itself and then raises <see cref="Finished"/>.
/// </summary>
public abstract class Tween : Component
{
    float factor, delayed;
    int shownInFrame = -1;
    bool isReset;

    public float Duration { get; set; } = 1;
    public float Delay { get; set; }

    /// <summary>The easing curve; null is linear.</summary>
    public Curve? Curve { get; set; }
    public TweenMode Mode { get; set; }

    /// <summary>A number by which several tweens are played together.</summary>
    public int Group { get; set; }

    /// <summary>Whether it runs on scaled game time rather than real time.</summary>
    public bool GameTime { get; set; }
    public Event Finished { get; } = new();

    /// <summary>The progress from 0 to 1, before easing.</summary>
    public float Factor
    {
        get => factor;
        set
        {
            factor = value;
            isReset = false;
        }
    }

    /// <summary>The progress after easing.</summary>
    public float Eased => Ease(Factor);
    public bool IsForward { get; protected set; } = true;

    /// <summary>Continues from the current position. Finish handlers never run inside this call.</summary>
    public void Play(bool forward = true)
    {
        if (isReset)
            Factor = forward ? 0 : 1;
        if (!Active)
            delayed = 0;
        IsForward = forward;
        Active = true;
        Sample(Factor, false);
    }

    /// <summary>Shows the start value. The next play starts from the beginning of its direction.</summary>
    public void Reset()
    {
        factor = 0;
        delayed = 0;
        IsForward = true;
        isReset = true;
        Sample(0, false);
    }

    /// <summary>Plays forward from the beginning.</summary>
    public void Replay()
    {
        Reset();
        Play();
    }

    /// <summary>Shows the value at a factor without changing the progress.</summary>
    public void Sample(float factor, bool finished) => Show(Ease(factor), finished);

    /// <summary>
    /// Starts a tween of this type on an object, adding one if needed. It runs from the current value; the caller sets the target.
    /// </summary>
    public static T Begin<T>(SceneObject on, float duration) where T : Tween
    {
        var tween = on.GetOrAdd<T>();
        tween.Duration = duration;
        tween.StartFromCurrent();
        tween.EndAtCurrent();
        tween.Reset();
        tween.Play();
        return tween;
    }

    public virtual void StartFromCurrent() { }
    public virtual void EndAtCurrent() { }

    /// <summary>Shows the value at an eased factor, which may lie outside 0 to 1.</summary>
    protected abstract void Show(float eased, bool finished);

    /// <summary>False for a tween that was just added in code and has no values yet.</summary>
    private protected virtual bool HasValues => true;

    internal override void OnSwitched(bool on)
    {
        if (!on)
            return;
        if (shownInFrame < 0 && HasValues)
            Sample(Factor, false);
        shownInFrame = Time.Frame;
    }

    protected internal override void OnFrame()
    {
        // The time of this frame passed before the tween started.
        var passed = shownInFrame == Time.Frame ? 0 : GameTime ? Time.Delta : Time.RealDelta;
        if (delayed < Delay)
        {
            delayed += passed;
            if (delayed < Delay)
                return;
            passed = delayed - Delay;
        }

        var step = Duration > 0 ? passed / Duration : 1;
        Factor += IsForward ? step : -step;
        if (Mode == TweenMode.Once)
            RunOnce();
        else
            RunOn();
    }

    void RunOnce()
    {
        var finished = IsForward ? Factor >= 1 : Factor <= 0;
        Factor = Maths.Clamp01(Factor);
        Sample(Factor, finished);
        if (!finished)
            return;
        Active = false;
        Finished.Raise();
    }

    void RunOn()
    {
        if (Factor is < 0 or > 1)
        {
            if (Mode == TweenMode.Loop)
            {
                Factor -= MathF.Floor(Factor);
            }
            else
            {
                var way = MathF.Abs(Factor) % 2;
                IsForward = way <= 1;
                Factor = IsForward ? way : 2 - way;
            }
        }
        Sample(Factor, false);
    }

    float Ease(float factor) => Curve is { } curve ? curve.At(factor) : factor;
}
