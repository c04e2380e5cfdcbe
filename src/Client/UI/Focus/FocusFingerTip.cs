using System.Collections;
using Game;
using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The glowing ring and the finger that mark the focused control, which pulses under them.</summary>
public class FocusFingerTip : FocusUI
{
    public const string ITEM_NAME = "UI/Focus/FocusFingerTip";
    public static BaseUIInfo ThisInfo = new(UIType.Focus_FingerTip, [ITEM_NAME]);

    /// <summary>The speed of the glide, how much the control grows or shrinks, and the seconds of one pulse.</summary>
    const float Pace = 15, Growth = .04f, Breath = 1.2f;

    /// <summary>Controls lower than this get the ring for buttons, and higher ones get the ring for cells.</summary>
    const float PlateHeight = 120;

    /// <summary>The seconds without a touch after which the hand leaves a fight to itself, and those in which it fades. The ring stays.</summary>
    const float Patience = 4, FadeTime = .6f;

    /// <summary>The seconds in which it leaves a skill that isn't ready, and those in which the key that has opened a page may still be down.</summary>
    const float Glance = .6f, Settling = .3f;

    /// <summary>The opacity from which one sees what the ring is round.</summary>
    const float Seen = .5f;

    /// <summary>Lies exactly over the control.</summary>
    public RectPlace traContent;
    public Group hand;
    public Image ring;
    public PointingHand finger;

    FocusItem? _item;

    /// <summary>What the ring encloses, in the space of the control's rectangle.</summary>
    Rect marked;
    Rect measured;
    RectPlace? grown;
    Vector3 restScale;
    Vector2 restAt, shownAt;
    float clock;

    /// <summary>The page that has the focus, and since when.</summary>
    SceneObject? page;
    double openedAt;

    public static void Show(FocusItem item) => UI.Focus.ShowUI<FocusFingerTip>(ThisInfo, tip => tip.SetData(item));

    public void SetData(FocusItem item)
    {
        if (!Object.Active)
            Object.Active = true;
        _item = item;
        clock = 0;
        var root = FocusRoot.Of(item.Object);
        var screen = item.Object.GetAbove<BaseUI>(hidden: true) is var own && own ? own.Object : root.Object;
        if (!root.IsBar && !ReferenceEquals(screen, page)) // The bars belong to each page.
        {
            (page, openedAt) = (screen, Time.RealNow);
            hand.Alpha = IsResting ? 0 : 1;
        }
        var place = item.MarkedPlace;
        if (!place)
            return;
        Measure(place);
        var isRound = marked == place.Area && FocusSetup.PlateOf(item.Object) is "disc-ink" or "nav-disc" or "back" or "gear" or "plus" or "close";
        ring.Sprite = Sprite.Find(isRound ? "focus-round" : marked.Height < PlateHeight ? "focus-plate" : "focus-cell");
    }

    void Measure(RectPlace place)
    {
        measured = place.Area;
        marked = WithLabels(place);
    }

    /// <summary>Names that hang below a control stay readable inside the ring. Texts that scroll within it do not count.</summary>
    internal static Rect WithLabels(RectPlace place)
    {
        var area = place.Area;
        foreach (var text in place.Object.GetAllBelow<Text>())
        {
            if (text.Object.GetAbove<ScrollView>() is { } view && view.Place.IsBelow(place))
                continue;
            var own = text.Rect.Area;
            var spare = new Vector2(Math.Max(own.Width - text.PreferredWidth, 0), Math.Max(own.Height - text.PreferredHeight, 0));
            var label = text.Rect.AreaIn(place, new(own.X + spare.X * ((int)text.Align % 3) / 2, own.Y + spare.Y / 2, own.Width - spare.X, own.Height - spare.Y));
            float x = Math.Min(area.X, label.X), y = Math.Min(area.Y, label.Y);
            area = new(x, y, Math.Max(area.Right, label.Right) - x, Math.Max(area.Top, label.Top) - y);
        }
        return area;
    }

    protected override void OnEnabled() => StartRoutine(Shrink());
    protected override void OnDisabled() => Rest();

    protected override void OnLateFrame()
    {
        if (!_item)
        {
            UI.Focus.CloseUI();
            return;
        }
        // A new screen may cover the control before it has one of its own.
        var isCovered = _item.Object.Rect && FocusManager.IsCovered(_item.Object);
        traContent.Object.Active = !FocusCover.IsShown && _item.isActive && _item.Object.ActiveInTree && !isCovered && !IsScrolledAway && !IsFaded(_item);
        finger.Object.Active = _item is not FocusGuideItem; // The guide's own hand points there already.
        hand.Alpha = IsResting ? Maths.MoveTowards(hand.Alpha, 0, Time.RealDelta / FadeTime) : 1;
        var place = _item.MarkedPlace;
        Grow(place);
        if (place && place.Area != measured)
            Measure(place);

        var part = _item.UseLerpEffect ? Time.RealDelta * Pace : 1;
        _item.UseLerpEffect = true;
        var to = _item.GetFocusPos();
        if (place)
        {
            to += place.ToWorld((Vector3)marked.Center) - place.ToWorld((Vector3)place.Area.Center);
            traContent.Size = Maths.Blend(traContent.Size, marked.Size * (Vector2)place.WorldScale / Canvas.Unit, part);
        }
        traContent.Position = Maths.Blend(traContent.Position, to, part) with { Z = 0 };
        var mayStandBeside = marked.Width > 2 * marked.Height && !_item.Object.Get<TextInput>();
        finger.Point(traContent, FocusRoot.Of(_item.Object).Object, mayStandBeside, glides: true);
    }

    /// <summary>Whether the player only watches a fight. Who waits for a demon's breath needs the names of the skills when it comes.</summary>
    internal static bool PlayerWatches => Input.Idle > Patience && IsInFight && !GameManager.ins.AwaitsPlayer;

    /// <summary>
    /// Whether the hand leaves the picture to the fight. It comes with the first key, and stays only where that key does something. The idle
    /// fight lies behind a menu, which has its hand at once.
    /// </summary>
    bool IsResting => IsInFight && (Input.Idle > Patience
        || Input.Idle > Glance && _item!.Object.GetAbove<SkillButton>() is { IsReady: false }
        || Input.Idle > Time.RealNow - openedAt - Settling && !page!.GetBelow<AdventurePlayBoard>(hidden: true));

    /// <summary>Whether nothing lies over a fight and its controls.</summary>
    internal static bool IsInFight => GameManager.ins is var fight && fight && fight.IsShow && (!fight.gameIsOver || fight.IsEnding) && UI.Dialog.CurrentDialog == UIType.None && UI.Help.CurrentHelp == UIType.None
        && NoticeTip.TipDatas.Count == 0;

    /// <summary>Whether a control, or the page round it, has left the picture or is only coming into it.</summary>
    internal static bool IsFaded(FocusItem item) => item.Object.GetAbove<Group>() is { TotalAlpha: < Seen };

    /// <summary>The wheel scrolls a list without the focus.</summary>
    bool IsScrolledAway => _item!.Object.GetAbove<ClipArea>() is { } list && !list.WorldArea.Contains((Vector2)traContent.Position);

    void Grow(RectPlace? place)
    {
        if (!place)
            return;
        clock = (clock + Time.RealDelta) % Breath;
        grown = place;
        (restScale, restAt) = (place.LocalScale, place.AnchoredPosition);
        // The edges of a list would cut off what grows, so its controls shrink instead.
        var growth = place.Object.GetAbove<ClipArea>() ? -Growth : Growth;
        var scale = restScale * (1 + growth * hand.Alpha * MathF.Sin(clock / Breath * MathF.PI));
        shownAt = restAt + (Vector2)Vector3.Scale((Vector3)place.Area.Center, restScale - scale);
        (place.LocalScale, place.AnchoredPosition) = (scale, shownAt);
    }

    /// <summary>Restores the control's scale after each frame, so that other code never sees the changed value.</summary>
    IEnumerator Shrink()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            Rest();
        }
    }

    void Rest()
    {
        if (!grown)
            return;
        grown.LocalScale = restScale;
        if (grown.AnchoredPosition.Equals(shownAt)) // Otherwise other code has moved it meanwhile.
            grown.AnchoredPosition = restAt;
        grown = null;
    }
}
