using System.Collections;
using Game;
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>
/// A box that has dropped in the idle fight. It lies on the battlefield, and drops anew where the heroes fight next when they have left
/// it behind. A tap collects it and lets its pieces fly away; untouched it vanishes.
/// </summary>
public sealed class DropRewardBox : Component, IPointerClick
{
    const float ShowSeconds = .8f, PieceInterval = .1f, FadeSeconds = .3f;

    /// <summary>Shown when the box is collected, and the template of the flying pieces: it carries their two tweens.</summary>
    public CommonItemIcon ComIcon;
    public SceneObject GoEffect;
    public Image Img;

    /// <summary>How far it may drift from where boxes drop while the view follows the fight. Below them lie the buffs, which would cover it.</summary>
    const float Drift = 100, DriftDown = 60;

    readonly List<CommonItemIcon> icons = [];
    ItemAmount reward = null!;
    Vector3 endPos;
    Place parent = null!;
    DelayedCall? timeOut;
    bool isTaken;

    /// <summary>Where it lies on the battlefield.</summary>
    Vector3 ground;

    public void SetData(ItemAmount reward, Vector2 startPos, Vector3 endPos, Place parent)
    {
        Object.Active = false;
        this.reward = reward;
        this.endPos = endPos;
        this.parent = parent;
        isTaken = false;
        Lie(startPos);
        Object.Active = true;
        ShowClosed(true);
        StartTimeOut();
    }

    void StartTimeOut() => timeOut = CallLater(Vanish, Client.System.GetMiscValue<int>("Campaign.RandomDropOffTime"));

    void Lie(Vector2 at)
    {
        Place.LocalPosition = new(at.X, at.Y);
        if (!QarnCamera.Instance)
            return;
        var sight = QarnCamera.Instance.Cam.ScreenRay((Vector2)MainUICamera.instance.UICamera.WorldToScreen(Place.Position));
        ground = sight.At(-sight.Origin.Y / sight.Direction.Y);
    }

    protected override void OnLateFrame()
    {
        if (isTaken || !QarnCamera.Instance)
            return;
        var onScreen = QarnCamera.Instance.Cam.WorldToScreen(ground) with { Z = 0 };
        var at = (Vector2)Place.Parent!.ToLocal(MainUICamera.instance.UICamera.ScreenToWorld(onScreen));
        Place.LocalPosition = new(at.X, at.Y);
        var area = Place.Parent.Object.Rect!.Area;
        var isNear = at.X > area.X - Drift && at.X < area.Right + Drift && at.Y > area.Y - DriftDown && at.Y < area.Top + Drift;
        if (!isNear && !GameManager.ins.NotInBattle)
        {
            Lie(Object.GetAbove<DropReward>()!.GetFreePos());
            isNear = true;
        }
        var group = Object.GetOrAdd<Group>();
        group.TakesHits = isNear;
        Object.Get<Arrive>()!.Active = isNear; // Switching it on plays it again.
        if (!isNear)
            group.Alpha = Maths.MoveTowards(group.Alpha, 0, Time.RealDelta / FadeSeconds);
    }

    /// <summary>A remote control that has come as far as the box may still take it.</summary>
    void Vanish()
    {
        if (FocusManager.Ins.CurrentFocusItem is var focused && focused && focused.Object == Object)
            timeOut = CallLater(Vanish, 1);
        else
            OnTweenDone();
    }

    void ShowClosed(bool closed)
    {
        Img.Object.Active = GoEffect.Active = closed;
        ComIcon.Object.Active = !closed;
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (isTaken)
            return;
        isTaken = true;
        timeOut?.Cancel();
        Client.Campaign.GetDropReward([reward], (success, _) =>
        {
            isTaken = success;
            if (!this || !Object.ActiveInTree)
                return;
            if (success)
                StartRoutine(Fly());
            else
                StartTimeOut();
        });
    }

    IEnumerator Fly()
    {
        AudioController.Instance.PlayUISfx(AudioName.Audio_Get_Item);
        ShowClosed(false);
        ComIcon.SetItemIconData(reward.Data, reward.Amount, "");
        yield return Wait.Seconds(ShowSeconds);
        InitComIcons();
        ComIcon.Object.Active = false;
        foreach (var icon in icons)
        {
            icon.Object.Get<TweenPosition>()!.Play();
            icon.Object.Get<TweenScale>()!.Play();
            yield return Wait.Seconds(PieceInterval);
        }
        yield return Wait.Seconds(ComIcon.Object.Get<TweenPosition>()!.Duration);
        OnTweenDone();
    }

    /// <summary>Makes one icon for each piece, ready to fly.</summary>
    public void InitComIcons()
    {
        for (var i = 0; i < reward.Amount; i++)
        {
            var icon = ComIcon.Object.Clone(parent).Get<CommonItemIcon>()!;
            icon.SetItemIconData(reward.Data, 0, "");
            icon.Place.LocalPosition = Place.LocalPosition;
            var flight = icon.Object.Get<TweenPosition>()!;
            flight.From = Place.LocalPosition;
            flight.To = endPos;
            icons.Add(icon);
        }
    }

    public void OnTweenDone() => Object.Active = false;

    protected override void OnDisabled()
    {
        timeOut?.Cancel();
        foreach (var icon in icons)
            if (icon)
                icon.Object.Destroy();
        icons.Clear();
        Object.Active = false;
    }
}
