namespace GameUI;

/// <summary>A counter that fills a bar, faster and faster while it is held. It sends nothing to the server.</summary>
#pragma warning disable CS8981 // Scripts know the class by this name.
public sealed class talexpbutton : Component, IHoldable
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
    readonly HoldPace pace = new();

    public void SetData(ItemData item) => sprIcon.Sprite = AtlasManager.GetSprite(item.Icon.Content);

    public void OnPointerClick(PointerEvent e) => Use();

    public void OnPointerDown(PointerEvent e) => holding = CallLater(() => pace.Start(minSpeed), HoldSeconds);

    public void OnPointerUp(PointerEvent e)
    {
        pace.Stop();
        holding?.Cancel();
    }

    protected override void OnFrame()
    {
        if (pace.Advance(maxSpeed, addTime))
            Use();
    }

    void Use()
    {
        nowexp += ExpPerUse;
        expbar.Value = (float)nowexp / maxexp;
        if (nowexp == maxexp)
        {
            nowexp = 0;
            NoticeTip.Tell("天赋升级成功");
        }
        talexp.Value = $"{nowexp:#,0}/{maxexp:#,0}";
    }
}
