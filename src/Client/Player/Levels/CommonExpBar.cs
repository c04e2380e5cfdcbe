namespace GameUI;

/// <summary>An experience bar that animates through as many levels as were gained.</summary>
public sealed class CommonExpBar : Component
{
    const float Near = .01f;

    public Slider slider;

    float lastLv = 1, nowLv = 1, targetLv = 1;
    float lastExp = 1, nowExp, targetExp;
    float animationTime = .1f, refSpeed;
    bool isInit;

    /// <summary>Shows a value immediately.</summary>
    /// <param name="exp">From 0 to 1.</param>
    /// <param name="time">The approximate duration of later animations, in seconds.</param>
    public void Init(float lv, float exp, float time)
    {
        isInit = true;
        lastLv = nowLv = targetLv = lv;
        lastExp = nowExp = targetExp = exp;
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
            (targetLv, targetExp) = (lv, exp);
    }

    protected override void OnFrame()
    {
        if (nowExp == targetExp)
            return;
        lastExp = nowExp;
        nowExp = Maths.Smooth(nowExp, targetExp, ref refSpeed, animationTime);
        if (MathF.Abs(nowExp - targetExp) < Near)
            nowExp = targetExp;
        slider.Value = targetExp == 1 ? 1 : nowExp % 1;
    }

    protected override void OnDisabled()
    {
        isInit = false;
        lastLv = nowLv = targetLv = 1;
    }
}
