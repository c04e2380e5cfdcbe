using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>
/// What is seldom needed in a fight, mostly a button. It is small, pale and has at most a thin rim until the mouse or the focus is on it, and faint as long as the
/// player only watches.
/// </summary>
public sealed class QuietButton : Component, IPointerEnter, IPointerLeave
{
    const float Waking = .15f, Fading = 1.2f;

    /// <summary>
    /// Its opacity before the mouse or the focus is on it, and the share of that which is left while the player watches. No button vanishes, or one would press it
    /// unawares, and none looks barred.
    /// </summary>
    public float Pale = .8f, Faint = .5f;
    public Image? Frame;

    Group group = null!;
    bool isUnderMouse;
    float awake, faded;

    protected override void OnCreated()
    {
        group = Object.GetOrAdd<Group>();
        Show(0);
    }

    protected override void OnDisabled()
    {
        isUnderMouse = false;
        faded = 0;
        Show(0);
    }

    public void OnPointerEnter(PointerEvent e) => isUnderMouse = true;
    public void OnPointerLeave(PointerEvent e) => isUnderMouse = false;

    protected override void OnFrame()
    {
        var next = Maths.MoveTowards(awake, isUnderMouse || HasFocus ? 1 : 0, Time.RealDelta / Waking);
        var watched = FocusFingerTip.PlayerWatches;
        var away = Maths.MoveTowards(faded, watched ? 1 : 0, Time.RealDelta / (watched ? Fading : Waking));
        if (next == awake && away == faded)
            return;
        faded = away;
        Show(next);
    }

    bool HasFocus => App.Television && FocusManager.Ins.CurrentFocusItem is var item && item && ReferenceEquals(item.Object, Object);

    void Show(float share)
    {
        awake = share;
        group.Alpha = Maths.Blend(Pale, 1, share) * Maths.Blend(1, Faint, faded * (1 - share));
        if (Frame)
            Frame.Color = Frame.Color.WithAlpha(share);
    }
}
