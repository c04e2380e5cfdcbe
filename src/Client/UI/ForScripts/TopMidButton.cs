namespace GameUI;

/// <summary>Folds a column of buttons in and out, and shows a red dot while it is folded.</summary>
public sealed class TopMidButton : Singleton<TopMidButton>, IPointerClick
{
    public TopRightMenuEffect effectList;
    public Image? redPoint;
    bool isActive = true;

    /// <summary>Whether the column is unfolded.</summary>
    public bool Value
    {
        get => isActive;
        set => SetValue(isActive = value);
    }

    protected override void OnEnabled()
    {
        Value = true;
        effectList.SetMenuEffect(TopRightButtonEffect.Open);
    }

    public void OnPointerClick(PointerEvent e) => Value = !Value;

    public void SetValue(bool value)
    {
        effectList.SetMenuEffect(value ? TopRightButtonEffect.Open : TopRightButtonEffect.Close);
        IsRedPointShow(!value);
    }

    public void IsRedPointShow(bool isShow)
    {
        if (redPoint)
            redPoint.Object.Active = isShow;
    }
}
