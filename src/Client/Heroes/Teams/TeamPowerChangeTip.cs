namespace GameUI;

/// <summary>Shows for a moment by how much the battle power of the campaign team has changed.</summary>
public sealed class TeamPowerChangeTip : TipUI
{
    const float Duration = 2;

    /// <summary>
    /// Changes in quicker succession than this come from one deed of the player, such as taking off all equipment, and are told together.
    /// </summary>
    const float Together = .5f;

    const float Rise = 80;

    public static BaseUIInfo ThisInfo = new(UIType.Tip_TeamPowerChange, ["UI/Tip/TeamPowerChangeTip"]);

    public Group Group;
    public SceneObject goUpArrow;
    public SceneObject goDownArrow;
    public Text txtValueChanged;
    public TweenScale twnScale;
    public TweenScale twnScaleValue;
    public TweenPosition twnPosValue;
    public TweenPosition twnPosUpArrow;
    public TweenPosition twnPosDownArrow;

    float showTime = Duration;
    int change;

    public static void Show(int valueChanged)
    {
        if (UI.Tip.ShowList.Contains(ThisInfo.Type) && UI.Tip.GetBaseUI<TeamPowerChangeTip>(ThisInfo.Type) is { } shown)
        {
            if (shown.showTime > Duration - Together)
                valueChanged += shown.change;
            Close();
        }
        if (valueChanged != 0)
            UI.Tip.ShowUI<TeamPowerChangeTip>(ThisInfo, tip => tip.SetText(valueChanged));
    }

    public static void Close() => UI.Tip.CloseUI<TeamPowerChangeTip>(ThisInfo);

    public void SetText(int valueChanged)
    {
        change = valueChanged;
        showTime = Duration;
        Group.Alpha = 1;
        goUpArrow.Active = valueChanged > 0;
        goDownArrow.Active = valueChanged < 0;
        txtValueChanged.Value = $"{Math.Abs(valueChanged):#,0}";
        PlaxoGrey.SetGreyMaterail(txtValueChanged, valueChanged < 0);
        twnPosValue.To = twnPosValue.To with { Y = valueChanged > 0 ? Rise : -Rise };
        foreach (var tween in (ReadOnlySpan<Tween>)[twnScale, twnPosValue, twnPosUpArrow, twnPosDownArrow, twnScaleValue])
        {
            tween.Reset();
            tween.Play();
        }
    }

    protected override void OnFrame()
    {
        showTime -= Time.RealDelta;
        Group.Alpha = Maths.Clamp01(showTime);
        if (showTime <= 0)
            Close();
    }
}
