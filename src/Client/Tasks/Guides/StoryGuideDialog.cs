using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>A step of a tutorial: a line of talk, then a finger in a hole of light that closes in on the target.</summary>
public sealed class StoryGuideDialog : HelpUI
{
    const float FirstRadius = 1000;

    /// <summary>The hole moves to the finger this many times faster than it shrinks.</summary>
    const float MoveFactor = 10;

    /// <summary>How far the speech bubble, which the focus mark encloses, lies from the middle, away from its speaker.</summary>
    const float BubbleShift = 175;

    /// <summary>The widths of the bubble, and of it with its speaker, and how much less they take beside fighters.</summary>
    const float BubbleWidth = 682, LineWidth = 1032, Narrower = 212;

    /// <summary>The height of the bubble, and that of its upper edge over the foot of the line.</summary>
    const float BubbleHeight = 260, BubbleTop = 310;

    /// <summary>How large a speaker is beside fighters, where there is little room.</summary>
    const float SizeBesideFighters = .48f;

    /// <summary>The light reaches this far beyond its target.</summary>
    const float Margin = 14;

    /// <summary>How much smaller the light is on an entry of the city's bar, whose neighbours touch it, and below its name.</summary>
    const float EntryInset = 26, NameInset = 8;

    static readonly Vector3 CameraPos = new(0, 4, 18);

    public static BaseUIInfo ThisInfo = new(UIType.Help_StoryGuide, ["UI/Help/StoryGuideDialog"]);

    static bool isPlayTween = true;

    public static StoryGuideDialog? Ins { get; private set; }

    public StoryContent Left;
    public StoryContent Right;

    /// <summary>The line of somebody who is seen behind it, and the tip that points at him.</summary>
    public StoryContent Seen;
    public RectPlace traTip;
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
    public float radiusTarget = 200;
    public float modifyRadiusSpeed = 2;

    Vector3 targetPos;
    HelpParams? param;
    bool isDone;

    /// <summary>Where the line is to stand so that it hides nobody who fights behind it. Null if nobody does.</summary>
    Vector2? clearOfFighters;

    /// <summary>Where the player was. He finds the focus there again unless he presses what the guide shows.</summary>
    FocusItem? left;

    public static void Show(HelpParams param)
    {
        if (UI.Dialog.CurrentDialog is UIType.Dialog_TeamUp or UIType.Dialog_Notice)
            UI.Dialog.CloseUI();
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
        if (left)
            left.HoldFirst();
        left = null;
        base.HideUI();
        tutorialClick.Object.Active = false;
        fingerEffect.Active = true;
    }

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
        Left.Object.Active = Right.Object.Active = Seen.Object.Active = fingerClick.Object.Active = false;
        darkHole.Object.Active = step.OnlyFinger && !step.HideFinger;
        if (!step.OnlyFinger)
            ShowLine(step);
        else if (!string.IsNullOrEmpty(step.AudioName))
            AudioController.Instance.PlayGuideAudio(step.AudioName);
        if (step.Press != null)
            RelayTouches(step);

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

    public void Click()
    {
        if (isDone)
            GoOn();
        else if (Left.FinishReveal() || Right.FinishReveal() || Seen.FinishReveal())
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

    void Point() => hand.Point(traFinger, Object, mayStandBeside: param is { } step && !step.LitTarget, sparesFighters: Game.GameManager.ins && Game.GameManager.ins.IsShow,
        controls: param?.LitTarget is var target && target && target.GetAbove<UIHPWarning>() is { } skills ? skills.Object : null);

    protected override void OnFrame()
    {
        if (clearOfFighters is not null && param is { } shown && Speaking)
            KeepOffFighters(shown);
        if (param?.SeenSpeaker is var seen && seen && Seen.Object.ActiveInTree)
            PointAt(seen!);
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
            size += (Vector2)extent - new Vector2(radiusTarget, radiusTarget);
        }
        darkHole.SetByWorld(targetPos, size);
    }

    /// <summary>Whether the finger, or what it points at, lies over a part of another screen.</summary>
    internal bool IsOver(RectPlace other)
    {
        if (!fingerClick.Object.ActiveInTree)
            return false;
        var (middle, area) = ((Vector2)traFinger.ToLocal(other.ToWorld((Vector3)other.Area.Center)), traFinger.Area);
        var reach = PointingHand.Length;
        return Math.Abs(middle.X - area.Center.X) < (area.Width + other.Width) / 2 + reach
            && Math.Abs(middle.Y - area.Center.Y) < (area.Height + other.Height) / 2 + reach;
    }

    /// <summary>The room at the right of the button that skips a line, where the ways out of a fight stand in a high picture.</summary>
    float BesideSkip => !App.Television && clearOfFighters is not null ? 80 : 0;

    /// <summary>The lower right end of the line, in the world, if the button that skips it is to hang there: in the upper half of the screen, and beside fighters.</summary>
    internal Vector3? SkipCorner =>
        Speaking && (traWord.AnchorMin.Y > .5f || clearOfFighters is not null) && tempFocus.Place is RectPlace bubble ? bubble.ToWorld(new(bubble.Area.Right - BesideSkip, bubble.Area.Y)) : null;

    StoryContent? Speaking => Left.Object.ActiveInTree ? Left : Right.Object.ActiveInTree ? Right : Seen.Object.ActiveInTree ? Seen : null;

    /// <summary>Lays the finger's rectangle round a control with its labels, or round a building from its roof to its name.</summary>
    void Surround(SceneObject target)
    {
        var isBuilding = target.Get<BackGroundRayCast>();
        var place = isBuilding ? target.GetBelow<Image>()!.Rect : (RectPlace)target.Place;
        var area = isBuilding ? place.Area : FocusFingerTip.WithLabels(place);
        if (target.Get<MainButton>())
            area = new(area.X + EntryInset, area.Y + NameInset, area.Width - 2 * EntryInset, area.Height - EntryInset - NameInset);
        var (low, high) = (At(area.X, area.Y), At(area.Right, area.Top));
        if (isBuilding && target.GetBelow<Row>() is { } name)
        {
            var plate = (RectPlace)name.Place;
            low.Y = At(0, place.ToLocal(plate.ToWorld(new(0, plate.Area.Y))).Y).Y;
        }
        var screen = ((RectPlace)Place).Area;
        low = new(Math.Max(low.X, screen.X + Margin), Math.Max(low.Y, screen.Y + Margin));
        high = new(Math.Min(high.X, screen.Right - Margin), Math.Min(high.Y, screen.Top - Margin));
        traFinger.AnchorMin = traFinger.AnchorMax = new(.5f, .5f);
        traFinger.AnchoredPosition = (low + high) / 2;
        traFinger.Size = high - low + new Vector2(2 * Margin, 2 * Margin);

        Vector2 At(float x, float y)
        {
            var point = place.ToWorld(new(x, y));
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

    void ShowLine(HelpParams step)
    {
        PutLine(step.ShowAnchor, step);
        clearOfFighters = null;
        if (step.SeenSpeaker)
        {
            ShowLineOfSeen(step);
            return;
        }
        var (speaking, silent) = step.isLeft ? (Left, Right) : (Right, Left);
        var bubble = (RectPlace)tempFocus.Place;
        bubble.AnchoredPosition = bubble.AnchoredPosition with { X = step.isLeft ? BubbleShift : -BubbleShift };
        // Beside those who fight, a line in two rows finds room more easily than a long one.
        var spared = step.LitTarget && Game.GameManager.ins && Game.GameManager.ins.IsShow ? Narrower : 0;
        bubble.Size = bubble.Size with { X = BubbleWidth - spared };
        traWord.Size = traWord.Size with { X = LineWidth - spared };
        ((RectPlace)speaking.Place).Size = traWord.Size;
        speaking.TakeTurn(silent, OnDone);
        speaking.ShowContent(step, isPlayTween, CameraPos);
        var isBesideFighters = step.LitTarget && Game.GameManager.ins && Game.GameManager.ins.IsShow;
        SetBubbleHeight(speaking, isBesideFighters ? HeightOfWords(speaking) : BubbleHeight);
        SetSpeakerSize(speaking, isBesideFighters ? SizeBesideFighters : 1);
        if (isBesideFighters)
        {
            clearOfFighters = step.ShowAnchor;
            clearOfFighters = PlaceClearOfFighters(step);
            PutLine(clearOfFighters.Value, step);
        }
    }

    /// <summary>The line takes the foot of the picture and leaves it to who speaks.</summary>
    void ShowLineOfSeen(HelpParams step)
    {
        traWord.Size = traWord.Size with { X = LineWidth };
        var (bubble, mark) = ((RectPlace)Seen.txtContent.Place.Parent!, (RectPlace)tempFocus.Place);
        foreach (var silent in (ReadOnlySpan<StoryContent>)[Left, Right])
            Seen.TakeTurn(silent, OnDone);
        Seen.ShowContent(step, isPlayTween, CameraPos);
        bubble.Size = bubble.Size with { Y = HeightOfWords(Seen) };
        mark.AnchoredPosition = bubble.AnchoredPosition;
        mark.Size = bubble.Size;
        PointAt(step.SeenSpeaker!);
    }

    void PointAt(Place speaker)
    {
        const float corner = 60;
        var bubble = (RectPlace)Seen.txtContent.Place.Parent!;
        if (Camera.Main is var camera && camera)
            traTip.AnchoredPosition = traTip.AnchoredPosition with
            {
                X = Math.Clamp((camera.WorldToViewport(speaker.Position).X - .5f) * App.Width, corner - bubble.Size.X / 2, bubble.Size.X / 2 - corner),
            };
    }

    /// <summary>How tall a bubble has to be for its words alone.</summary>
    static float HeightOfWords(StoryContent speaking)
    {
        var words = speaking.txtContent;
        return words.PreferredHeight + ((RectPlace)words.Place.Parent!).Height - words.Rect.Height;
    }

    /// <summary>Draws the speaker, with all that is round him, in towards the tip of his bubble.</summary>
    void SetSpeakerSize(StoryContent speaking, float size)
    {
        const float tipAside = 350, tipHeight = 285;
        var tip = new Vector2(speaking == Left ? tipAside : -tipAside, tipHeight);
        var bubble = speaking.txtContent.Place.Parent;
        for (var i = 0; i < speaking.Place.ChildCount; i++)
            if (speaking.Place.Child(i) is RectPlace part && part != bubble)
            {
                part.AnchoredPosition = tip + (part.AnchoredPosition - tip) * (size / part.LocalScale.X);
                part.LocalScale = Vector3.One * size;
            }
    }

    /// <summary>The bubble hangs from its upper edge, where its tip points at the speaker.</summary>
    void SetBubbleHeight(StoryContent speaking, float height)
    {
        var (bubble, mark) = ((RectPlace)speaking.txtContent.Place.Parent!, (RectPlace)tempFocus.Place);
        bubble.OffsetMin = bubble.OffsetMin with { Y = BubbleTop - height };
        mark.Size = mark.Size with { Y = height };
        mark.AnchoredPosition = mark.AnchoredPosition with { Y = BubbleTop - height };
    }

    /// <summary>
    /// Before a great demon, the view and those who fight come to rest only after the line has appeared, which then leaves their faces. On
    /// the road they never rest, so that the line would jump about while it is read: there it stays once all its words are there.
    /// </summary>
    void KeepOffFighters(HelpParams step)
    {
        const int rest = 6;
        const float pace = 12;
        var bearable = App.Television ? .5f : .15f; // In a wide picture the next place may be far away.
        var present = traWord.AnchorMin;
        if (Time.Frame % rest == 0 && (Client.Campaign.IsFightBoss || !isDone))
        {
            PutLine(clearOfFighters!.Value, step);
            var hidden = 0f;
            foreach (var part in Parts(Speaking!))
                hidden += Game.HUDSpace.HiddenByTalk(part);
            if (hidden > bearable)
                clearOfFighters = PlaceClearOfFighters(step);
        }
        PutLine(Maths.Blend(present, clearOfFighters!.Value, pace * Time.RealDelta), step);
    }

    /// <summary>Returns the nearest place for the line where neither it nor its speaker lies on those who fight behind it, or on what it is about, and better not on other controls.</summary>
    Vector2 PlaceClearOfFighters(HelpParams step)
    {
        const int rows = 48;
        const float far = .3f, onTarget = 9, hand = 170;
        const float onControl = .25f;
        // In an upright picture, the name and the bar of a great demon lie over its head. They are many parts, single buttons few.
        var most = App.Television ? 1 : int.MaxValue;
        Surround(step.LitTarget!);
        var (at, mark) = ((Vector2)traFinger.LocalPosition, traFinger.Area);
        var target = new Rect(at.X + mark.X - hand, at.Y + mark.Y - hand, mark.Width + 2 * hand, mark.Height + 2 * hand);
        var (best, least) = (step.ShowAnchor, float.PositiveInfinity);
        foreach (var x in App.Television ? (ReadOnlySpan<float>)[.015f, .25f, .5f, .75f, .985f] : [.5f, .2f])
            for (var row = 0; row <= rows; row++)
            {
                var anchor = new Vector2(x, .03f + .95f * row / rows);
                PutLine(anchor, step);
                var cost = far * Vector2.Distance(anchor, step.ShowAnchor);
                foreach (var part in Parts(Speaking!))
                    cost += Game.HUDSpace.HiddenByTalk(part) + (part.Overlaps(target) ? onTarget : 0)
                        + onControl * Math.Min(most, Game.HUDText.Controls.Count(part.Overlaps));
                if (cost < least)
                    (best, least) = (anchor, cost);
            }
        return best;
    }

    void PutLine(Vector2 anchor, HelpParams step)
    {
        traWord.AnchorMin = traWord.AnchorMax = traWord.Pivot = anchor;
        traWord.AnchoredPosition = (Vector2)step.ShowPosition;
    }

    /// <summary>The rectangles of the line, its speaker and, in a wide picture, the button that hangs below a high line.</summary>
    Rect[] Parts(StoryContent speaking)
    {
        const float skipWidth = 240, skipHeight = 72;
        var picture = (RectPlace)speaking.Portrait!.Place;
        var line = OnScreen((RectPlace)tempFocus.Place, ((RectPlace)tempFocus.Place).Area);
        Rect[] parts = [line, OnScreen(picture, FilledPart(picture))];
        return App.Television && SkipCorner is not null
            ? [.. parts, new(line.Right - skipWidth, line.Y - skipHeight, skipWidth, skipHeight)]
            : parts;

        Rect OnScreen(RectPlace part, Rect area)
        {
            var (low, high) = (Place.ToLocal(part.ToWorld(new(area.X, area.Y))), Place.ToLocal(part.ToWorld(new(area.Right, area.Top))));
            return new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    /// <summary>Most of the speaker's picture is empty. The cloud below him is the broadest.</summary>
    static Rect FilledPart(RectPlace picture)
    {
        const float width = .56f, height = .76f;
        var all = picture.Area;
        return new(all.Center.X - width / 2 * all.Width, all.Y, width * all.Width, height * all.Height);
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
            left = null;
            if (target && target.Get<FocusItem>() is var pressed && pressed)
                pressed.HoldFirst();
        }
        param?.Next?.Invoke();
    }

    /// <summary>The dialog stays open when the callback has shown the next step already.</summary>
    void GoOnAndClose()
    {
        var step = param;
        GoOn();
        if (param == step && UI.Help.CurrentHelp == ThisInfo.Type)
            UI.Help.CloseUI();
    }
}
