/*
 * Runs one tutorial step at a time, first the spoken line and then the finger with its light. Show
 * passes the step to UpdateParam, and SetData resets the hole, wires the clicks and starts the
 * talk. OnDone, reached when the line is complete or at once for a step with only a finger, sets
 * isDone; from then on OnFrame shrinks the hole and moves it to traFinger. A click then ends in
 * GoOn, which invokes the step's Next. The field param is the shared state: HideUI clears it, and
 * a changed param tells GoOnAndClose that another step has taken over.
 */
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A step of a tutorial: a line of talk, then a finger in a hole of light that closes in on the target.</summary>
public sealed class StoryGuideDialog : HelpUI
{
    const float FirstRadius = 1000;

    /// <summary>The hole moves to the finger this many times faster than it shrinks.</summary>
    const float MoveFactor = 10;

    /// <summary>The light reaches this far beyond its target.</summary>
    const float Margin = 14;

    /// <summary>How much smaller the light is on an entry of the city's bar, whose neighbours touch it, and below its name.</summary>
    const float EntryInset = 26, NameInset = 8;

    public static BaseUIInfo ThisInfo = new(UIType.Help_StoryGuide, ["UI/Help/StoryGuideDialog"]);

    static bool isPlayTween = true;

    public static StoryGuideDialog? Ins { get; private set; }
    public StoryContent Left => talk.Left;
    public StoryContent Right => talk.Right;

    public GuideTalk talk;
    public RectPlace traWord;
    public RectPlace traFinger;

    /// <summary>The finger itself, which hangs at a corner of <see cref="traFinger"/>.</summary>
    public PointingHand hand;
    public SceneObject fingerEffect;
    public HelpOnClick fingerClick;
    public HelpOnClick ClickBG;
    public HelpOnClick tutorialClick;
    public UpdatePosition updatePos;
    public UpdatePosition updateTutorialPos;
    public DarkHole darkHole;
    public FocusItem tempFocus;

    /// <summary>The side of the hole in pixels, what it shrinks to, and how fast.</summary>
    public float radius = 10;
    /// <summary>
    /// For a LitTarget this is only the zero point of the shrinking: PlaceHole subtracts it from
    /// the radius, so the hole ends at the target's own size.
    /// </summary>
    public float radiusTarget = 200;
    public float modifyRadiusSpeed = 2;

    Vector3 targetPos;
    HelpParams? param;
    bool isDone;

    /// <summary>Where the player was. He finds the focus there again unless he presses what the guide shows.</summary>
    FocusItem? left;

    public static void Show(HelpParams param)
    {
        if (UI.Dialog.CurrentDialog is UIType.Dialog_TeamUp or UIType.Dialog_Notice)
            UI.Dialog.CloseUI();
        // Read before ShowUI makes this dialog the current help. A line straight after a story
        // talk is said without the tween.
        isPlayTween = UI.Help.CurrentHelp != UIType.Help_Story;
        UI.Help.ShowUI<StoryGuideDialog>(ThisInfo, dialog => dialog.UpdateParam(param));
    }

    protected override void OnCreated() => Ins = this;

    public override void ShowUI()
    {
        base.ShowUI();
        ChatButtonTip.Close();
        if (MailListName.instance)
            MailListName.instance.Close();
        if (!MainUICamera.instance.IfTouchUI())
            MainUICamera.instance.EnableTouchUI(true);
    }

    public override void HideUI()
    {
        param = null;
        // GoOn has cleared this if the player went on, so the old focus returns only after another
        // way of closing or a press on a FightSwitch.
        if (left)
            left.HoldFirst();
        left = null;
        base.HideUI();
        tutorialClick.Object.Active = false;
        fingerEffect.Active = true;
    }

    /// <summary>
    /// Only stores the step; SetData reads it and must come afterwards. Clearing isDone keeps
    /// OnFrame from moving the hole while the new line is being said.
    /// </summary>
    public void UpdateParam(HelpParams param)
    {
        this.param = param;
        isDone = false;
    }

    public override void SetData()
    {
        if (param is not { } step)
            return;
        TakeFocus();
        talk.Hide();
        fingerClick.Object.Active = false;
        darkHole.Object.Active = step.OnlyFinger && !step.HideFinger;
        if (!step.OnlyFinger)
            talk.Say(step, isPlayTween, OnDone);
        else if (!string.IsNullOrEmpty(step.AudioName))
            AudioController.Instance.PlayGuideAudio(step.AudioName);
        if (step.Press != null)
            RelayTouches(step);

        // OnDone places the hole from radius and targetPos, so both are reset before it can run: a
        // hole of 1000 pixels at the screen's origin.
        radius = FirstRadius;
        targetPos = MainUICamera.instance.UICamera.ScreenToWorld(Vector3.Zero);
        ClickBG.Object.Active = true;
        if (step.HideFinger)
        {
            ClickBG.Clear();
            ClickBG.ActClick = Click;
            return;
        }
        fingerClick.Clear();
        fingerClick.ActClick = step.OnlyFinger ? GoOnAndClose : Click;
        if (step.OnlyFinger)
            OnDone();
    }

    /// <summary>
    /// A click during the talk only completes the line; once isDone is set, the next click goes on.
    /// </summary>
    public void Click()
    {
        if (isDone)
            GoOn();
        else if (talk.FinishReveal())
            OnDone();
    }

    public void OnDone()
    {
        isDone = true;
        darkHole.Object.Active = param is { HideFinger: false };
        PlaceHole();
        SetFingerPos();
    }

    public void SetFingerPos()
    {
        if (param is not { } step)
            return;
        tempFocus.Object.Active = Client.Config.IsTVMode && step.HideFinger;
        fingerEffect.Active = !step.hideFingerEffect;
        ClickBG.Object.Active = step.HideFinger;
        fingerClick.Object.Active = !step.HideFinger;
        if (step.HideFinger)
            return;

        updatePos.vecPlus = step.vecTargetPlus;
        // Surround follows a LitTarget in each frame, so updatePos gets no target then that could
        // move traFinger elsewhere.
        updatePos.TargetTra = step.isAutoLocation && !step.LitTarget ? step.traTarget : null;
        if (step.LitTarget)
        {
            Surround(step.LitTarget);
        }
        else
        {
            traFinger.Size = new(step.FingerSize, step.FingerSize);
            if (!step.isAutoLocation)
            {
                traFinger.AnchorMin = traFinger.AnchorMax = step.ClickAnchor;
                traFinger.AnchoredPosition = (Vector2)step.ClickPosition;
            }
        }
        traFinger.LocalScale = new(step.IsReverseFinger ? -1 : 1, 1, 1);
        Point();
    }

    /// <summary>
    /// The hand may stand beside the spot only without a LitTarget. If the target lies below a
    /// UIHPWarning, that whole object is passed as the controls, otherwise null.
    /// </summary>
    void Point() => hand.Point(traFinger, Object, mayStandBeside: param is { } step && !step.LitTarget, sparesFighters: Game.GameManager.ins && Game.GameManager.ins.IsShow,
        controls: param?.LitTarget is var target && target && target.GetAbove<UIHPWarning>() is { } skills ? skills.Object : null);

    protected override void OnFrame()
    {
        if (!isDone)
            return;
        if (param?.LitTarget is var target && target)
            Surround(target);
        Point();
        targetPos = Maths.Blend(targetPos, traFinger.Position, Time.RealDelta * modifyRadiusSpeed * MoveFactor);
        radius = Maths.Blend(radius, radiusTarget, Time.Delta * modifyRadiusSpeed);
        PlaceHole();
    }

    void PlaceHole()
    {
        var size = new Vector2(radius, radius);
        if (param?.LitTarget is var target && target)
        {
            var cam = MainUICamera.instance.UICamera;
            var area = traFinger.Area;
            var extent = cam.WorldToScreen(traFinger.ToWorld(new(area.Right, area.Top))) - cam.WorldToScreen(traFinger.ToWorld(new(area.X, area.Y)));
            // The extent is the finger's area in screen pixels. With a radiusTarget of 200 and a
            // target of 300 by 100, the hole starts at 1100 by 900 for a radius of 1000 and ends
            // at 300 by 100.
            size += (Vector2)extent - new Vector2(radiusTarget, radiusTarget);
        }
        darkHole.SetByWorld(targetPos, size);
    }

    /// <summary>Whether the finger, or what it points at, lies over a part of another screen.</summary>
    internal bool IsOver(RectPlace other)
    {
        if (!fingerClick.Object.ActiveInTree)
            return false;
        // Two rectangles overlap when their centres are closer than half the sum of their sizes on
        // both axes. The finger's length is added whatever way it points: widths of 200 and 100
        // count as touching below 150 plus reach.
        var (middle, area) = ((Vector2)traFinger.ToLocal(other.ToWorld((Vector3)other.Area.Center)), traFinger.Area);
        var reach = PointingHand.Length;
        return Math.Abs(middle.X - area.Center.X) < (area.Width + other.Width) / 2 + reach
            && Math.Abs(middle.Y - area.Center.Y) < (area.Height + other.Height) / 2 + reach;
    }

    void Surround(SceneObject target)
    {
        var area = AreaOf(target);
        traFinger.SetRectAnchors(.5f, .5f);
        traFinger.AnchoredPosition = area.Center;
        traFinger.Size = area.Size;
    }

    /// <summary>Returns what the light shows: a control with its labels, or a building from its roof to its name.</summary>
    internal Rect AreaOf(SceneObject target)
    {
        var isBuilding = target.Get<BackGroundRayCast>();
        var place = isBuilding ? target.GetBelow<Image>()!.Rect : (RectPlace)target.Place;
        var area = isBuilding ? place.Area : FocusFingerTip.WithLabels(place);
        // Y grows upwards, so the bottom gives way by NameInset and the top by EntryInset: an
        // entry of 200 by 150 at 0, 0 becomes 148 by 116 at 26, 8.
        if (target.Get<MainButton>())
            area = new(area.X + EntryInset, area.Y + NameInset, area.Width - 2 * EntryInset, area.Height - EntryInset - NameInset);
        if (isBuilding && target.GetBelow<Row>() is { } name)
        {
            // The lower edge moves to the foot of the name while the roof stays: with the foot at
            // -40 and the top at 100, the height is 140.
            var foot = name.Place.AreaIn(place, ((RectPlace)name.Place).Area).Y;
            area = area with { Y = foot, Height = area.Top - foot };
        }
        var (low, high, screen) = (At(area.X, area.Y), At(area.Right, area.Top), ((RectPlace)Place).Area);
        // The margin is cut at the dialog's edges, so a target near the border gets less of it
        // there.
        var (x, y) = (Math.Max(low.X - Margin, screen.X), Math.Max(low.Y - Margin, screen.Y));
        return new(x, y, Math.Min(high.X + Margin, screen.Right) - x, Math.Min(high.Y + Margin, screen.Top) - y);

        Vector2 At(float x, float y)
        {
            var point = place.ToWorld(new(x, y));
            // The background's camera shows the buildings, so their points pass through screen
            // coordinates to reach the UI camera's world.
            if (isBuilding)
                point = MainUICamera.instance.UICamera.ScreenToWorld(BackGroundMovement.instance!.BgCamera.WorldToScreen(point));
            return (Vector2)Place.ToLocal(point);
        }
    }

    void TakeFocus()
    {
        tempFocus.Object.Active = Client.Config.IsTVMode;
        if (!tempFocus.Object.Active)
            return;
        if (param?.LitTarget is var target && target && target.Get<FocusItem>() != FocusManager.Ins.CurrentFocusItem)
            Greetings.GuardPresses();
        if (FocusManager.Ins.Interrupt(tempFocus) is var below && below)
            left = below;
        UI.Focus.SetClickEnable(true);
        FocusFingerTip.Show(tempFocus);
    }

    void RelayTouches(HelpParams step)
    {
        tutorialClick.Object.Active = true;
        tutorialClick.ActPress = step.Press;
        tutorialClick.ActRelease = step.Release;
        tutorialClick.ActEnter = step.Enter;
        tutorialClick.ActExit = step.Exit;
        updateTutorialPos.vecPlus = step.vecTargetPlus;
        updateTutorialPos.TargetTra = step.traTarget;
    }

    /// <summary>A remote control finds the focus afterwards where the guide has pressed, unless that is a switch, which the next press would turn back.</summary>
    void GoOn()
    {
        var target = param?.LitTarget;
        if (!target || !target.Get<FightSwitch>())
        {
            // Cleared before Next runs, because Next may hide this dialog, and HideUI would then
            // pull the focus back.
            left = null;
            if (target && target.Get<FocusItem>() is var pressed && pressed)
            {
                pressed.NotePrice();
                pressed.HoldFirst();
            }
        }
        param?.Next?.Invoke();
    }

    /// <summary>The dialog stays open when the callback has shown the next step already.</summary>
    void GoOnAndClose()
    {
        // Remembered because Next may call Show, which replaces param, or hide the dialog, which
        // clears it. In both cases nothing is left to close here.
        var step = param;
        GoOn();
        if (param == step && UI.Help.CurrentHelp == ThisInfo.Type)
            UI.Help.CloseUI();
    }
}
