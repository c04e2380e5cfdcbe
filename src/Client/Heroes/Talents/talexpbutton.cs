/*
 * Adds 5 points to a counter for a tap, and again and again during a hold. OnPointerDown schedules
 * the start of the hold, OnPointerUp cancels or ends it, and in between OnFrame calls Use at a
 * rising rate. Use draws the bar and the text, and starts again from 0 when the counter is full.
 */
namespace GameUI;

/// <summary>A counter that fills a bar, faster and faster while it is held. It sends nothing to the server.</summary>
#pragma warning disable CS8981 // Scripts know the class by this name.
public sealed class talexpbutton : Component, IPointerDown, IPointerUp, IPointerClick
#pragma warning restore CS8981
{
    const int ExpPerUse = 5;
    const float HoldSeconds = .5f;

    public Image sprIcon;
    public Text talexp;
    public Slider expbar;
    public int nowexp;
    public int maxexp = 500;
    public float minSpeed = 2;
    public float maxSpeed = 5;

    /// <summary>About how many seconds the speed takes to rise.</summary>
    public float addTime = 1;

    DelayedCall? holding;
    float useSpeed;
    float useTime;
    float addSpeed;
    bool isPress;

    public void SetData(ItemData item) => sprIcon.Sprite = AtlasManager.GetSprite(item.Icon.Content);

    public void OnPointerClick(PointerEvent e)
    {
        if (!isPress)
            Use();
    }

    public void OnPointerDown(PointerEvent e) => holding = CallLater(() =>
    {
        isPress = true;
        useTime = 0;
        useSpeed = minSpeed;
    }, HoldSeconds);

    public void OnPointerUp(PointerEvent e)
    {
        isPress = false;
        // Without this, a short tap would start the repeat after the pointer had been released.
        holding?.Cancel();
    }

    protected override void OnFrame()
    {
        if (!isPress)
            return;
        useSpeed = Maths.Smooth(useSpeed, maxSpeed, ref addSpeed, addTime);
        // Both the threshold and the growth depend on the speed, so one use takes about 1 / speed²
        // seconds: .25 at speed 2 and .04 at speed 5, if the frames are short enough.
        if (useTime < 1 / useSpeed)
        {
            useTime += useSpeed * Time.Delta;
            return;
        }
        useTime = 0;
        Use();
    }

    void Use()
    {
        nowexp += ExpPerUse;
        // The cast matters: integer division would leave the bar at 0 until the counter is full.
        expbar.Value = (float)nowexp / maxexp;
        // An exact match needs a distance that is a multiple of ExpPerUse: from 0 to 500 takes 100
        // uses.
        if (nowexp == maxexp)
        {
            nowexp = 0;
            NoticeTip.Show(new("天赋升级成功", 1, "确定", null));
        }
        talexp.Value = $"{nowexp}/{maxexp}";
    }
}
