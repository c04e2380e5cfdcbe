namespace Game;

/// <summary>Tints the screen for a while.</summary>
public class QarnScreenColorMultiHolder : Component
{
    public QarnScreenColorMulti multiEffectCom;

    float time, duration, timer;

    /// <summary>Real seconds since the tint began to fade.</summary>
    float faded;
    Gradient gradient = new();

    public static QarnScreenColorMultiHolder? ins { get; private set; }

    protected override void OnCreated()
    {
        ins = this;
        DisableEffect();
    }

    /// <param name="gradient">Its middle colour is the tint.</param>
    /// <param name="duration">If it exceeds <paramref name="time"/>, the tint stays until <see cref="DisableEffect"/>.</param>
    public void StartAnim(float time, Gradient gradient, float duration)
    {
        (this.time, this.gradient, this.duration, timer) = (time, gradient, duration > 0 ? duration : time, 0);
        StartBackGroundColor(Color.White);
    }

    public void StartBackGroundColor(Color color)
    {
        Active = multiEffectCom.Active = true;
        multiEffectCom.color = color;
        faded = 0;
    }

    /// <summary>Called in each frame until it returns false, it ends the tint with a flash.</summary>
    public bool FadeOut(float seconds)
    {
        const float flash = 1.12f;
        faded += Time.RealDelta;
        multiEffectCom.color = Maths.Blend(new(flash, flash, flash), Color.White, faded / seconds);
        return Active && faded < seconds;
    }

    public void DisableEffect() => Active = multiEffectCom.Active = false;

    protected override void OnFrame()
    {
        if (faded > 0)
            return;
        if (timer <= time)
        {
            timer += Time.Delta;
            multiEffectCom.color = gradient.At(.5f);
        }
        else if (timer > duration)
        {
            DisableEffect();
        }
    }
}
