using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A control that is seldom needed in a fight. It is small, pale and has at most a thin rim until the mouse or the focus is on it.</summary>
public sealed class QuietButton : Component, IPointerEnter, IPointerLeave
{
    const float Pale = .8f, Waking = .15f;

    public Image? Frame;

    Group group = null!;
    bool isUnderMouse;
    float awake;

    protected override void OnCreated()
    {
        group = Object.GetOrAdd<Group>();
        Show(0);
    }

    protected override void OnDisabled()
    {
        isUnderMouse = false;
        Show(0);
    }

    public void OnPointerEnter(PointerEvent e) => isUnderMouse = true;
    public void OnPointerLeave(PointerEvent e) => isUnderMouse = false;

    protected override void OnFrame()
    {
        var next = Maths.MoveTowards(awake, isUnderMouse || HasFocus ? 1 : 0, Time.RealDelta / Waking);
        if (next != awake)
            Show(next);
    }

    /// <summary>The mark of the focus leaves a fight that the player only watches.</summary>
    bool HasFocus => App.Television && !FocusFingerTip.PlayerWatches
        && FocusManager.Ins.CurrentFocusItem is var item && item && ReferenceEquals(item.Object, Object);

    void Show(float share)
    {
        awake = share;
        group.Alpha = Maths.Blend(Pale, 1, share);
        if (Frame)
            Frame.Color = Frame.Color.WithAlpha(share);
    }
}
