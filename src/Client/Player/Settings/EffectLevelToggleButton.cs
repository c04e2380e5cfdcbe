/*
 * Turns each click into the next effect level, stores it in Client.System and shows it on the
 * slider and label. OnEnabled reads the stored level first, so that the clicks go on from there.
 */
namespace GameUI;

/// <summary>Steps through the three effect levels.</summary>
public sealed class EffectLevelToggleButton : Component, IPointerClick
{
    public Slider? sliEffectLevel;
    public Text txtDesc;

    int nowLevel;

    protected override void OnEnabled() => SetSlider(nowLevel = Client.System.EffectLevel);

    /// <summary>
    /// From High it wraps round to Low; from any lower level it goes up by one.
    /// </summary>
    public int ClickLevel() => nowLevel = nowLevel >= (int)EffectLevel.High ? (int)EffectLevel.Low : nowLevel + 1;

    public void SetSlider(int level)
    {
        // Without a slider the label is left alone too.
        if (!sliEffectLevel)
            return;
        (txtDesc.Value, sliEffectLevel.Value) = (EffectLevel)level switch
        {
            EffectLevel.Low => ("低配", 0),
            EffectLevel.Middle => ("中配", .5f),
            _ => ("高配", 1),
        };
    }

    public void OnPointerClick(PointerEvent e)
    {
        Client.System.EffectLevel = ClickLevel();
        SetSlider(Client.System.EffectLevel);
        TextTip.Show("部分设置会在下次启动时生效");
    }
}
