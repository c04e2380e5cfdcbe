namespace GameUI;

/// <summary>An experience bar that slides to each new value.</summary>
public sealed class CommonExpBar : Component
{
    const float Near = .01f;

    public Slider slider;

    float nowExp, targetExp, animationTime = .1f, refSpeed;
    bool isInit;

    /// <summary>Shows a value immediately.</summary>
    /// <param name="lv">Not used here, nor by <see cref="SetTarget"/>: the bar shows only how much of the level is full.</param>
    /// <param name="exp">From 0 to 1.</param>
    /// <param name="time">The approximate duration of later animations, in seconds.</param>
    public void Init(float lv, float exp, float time)
    {
        isInit = true;
        nowExp = targetExp = exp;
        animationTime = time;
        slider.Value = exp;
    }

    /// <summary>Animates to the value; the first call jumps to it.</summary>
    public void SetTarget(float lv, float exp)
    {
        if (!Object.ActiveInTree)
            return;
        if (!isInit)
            Init(lv, exp, .1f);
        else
            targetExp = exp;
    }

    protected override void OnFrame()
    {
        if (nowExp == targetExp)
            return;
        nowExp = Maths.Smooth(nowExp, targetExp, ref refSpeed, animationTime);
        if (MathF.Abs(nowExp - targetExp) < Near)
            nowExp = targetExp;
        slider.Value = targetExp == 1 ? 1 : nowExp % 1;
    }

    protected override void OnDisabled() => isInit = false;
}
