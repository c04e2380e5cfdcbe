namespace Game;

/// <summary>Tints the screen for a while.</summary>
public class QarnScreenColorMultiHolder : Component
{
    public QarnScreenColorMulti multiEffectCom;

    float time, duration, timer;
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
    }

    public void DisableEffect() => Active = multiEffectCom.Active = false;

    protected override void OnFrame()
    {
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
