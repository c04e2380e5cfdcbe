using ZorvPlugin.Focus;

namespace GameUI;

/// <summary>The hand that points at a control from one of its corners, where the screen has room for it and where it hides no text.</summary>
public sealed class PointingHand : Component
{
    internal const float Length = 120;

    /// <summary>How far the hand stands from a button beside it, and the empty edge of its picture.</summary>
    const float Aside = 24, Edge = 4;

    /// <summary>How much more the hand may cover before it moves away, because it sways.</summary>
    const float Tolerance = 16;

    /// <summary>Narrower texts are levels and amounts on pictures. In a grid they lie on all sides, and the hand shall not hop about.</summary>
    const float NarrowestLabel = 48;

    /// <summary>Seconds between two looks at the texts below, because lists fill and texts change.</summary>
    const float Glance = .4f;

    /// <summary>From the first to the last choice.</summary>
    static readonly Spot[] spots =
    [
        new(true, Level.Below), new(true, Level.Beside), new(true, Level.Above),
        new(false, Level.Below), new(false, Level.Beside), new(false, Level.Above),
    ];

    public RectPlace picture;

    /// <summary>Where the hand is now, unless what it points at has moved.</summary>
    Spot? held;
    Vector2 lastAt;
    double nextGlance;

    enum Level
    {
        Below,

        /// <summary>Only wide buttons have a place there.</summary>
        Beside,
        Above,
    }

    /// <param name="Shift">Along the edge, where the screen ends beside the corner.</param>
    record struct Spot(bool IsRight, Level Level, float Shift = 0)
    {
        public readonly Vector2 Corner => new(IsRight ? 1 : 0, Level == Level.Above ? 1 : 0);
        public readonly Vector2 Turn => new(IsRight ? 1 : -1, Level == Level.Below ? 1 : -1);
        public readonly Vector2 Offset => new(Level == Level.Beside ? Aside * Turn.X : Shift, 0);
    }

    /// <summary>Keeps the hand at the best corner of the rectangle around it.</summary>
    /// <param name="page">The screen whose texts stay readable.</param>
    /// <param name="sparesFighters">Whether the faces of those who fight behind the page stay free, too. The fight has to rest.</param>
    /// <param name="controls">The group that the control belongs to, whose texts stay readable, too.</param>
    /// <param name="glides">Whether the rectangle glides to its places; the hand then looks for its corner when that has come to rest.</param>
    public void Point(RectPlace marked, SceneObject page, bool mayStandBeside = false, bool glides = false, bool sparesFighters = false, SceneObject? controls = null)
    {
        var at = (Vector2)marked.LocalPosition;
        var hasMoved = Vector2.Distance(at, lastAt) > 1;
        lastAt = at;
        if (hasMoved)
        {
            nextGlance = 0;
            held = null;
        }
        if (hasMoved && glides || Time.RealNow < nextGlance)
            return;
        nextGlance = Time.RealNow + Glance;
        Choose(marked, page, mayStandBeside, sparesFighters, controls);
    }

    void Choose(RectPlace marked, SceneObject page, bool mayStandBeside, bool sparesFighters, SceneObject? controls)
    {
        var screen = new Rect(-App.Width / 2f - marked.LocalPosition.X, -App.Height / 2f - marked.LocalPosition.Y, App.Width, App.Height);
        var open = Array.FindAll(spots, spot => (mayStandBeside || spot.Level != Level.Beside) && IsWithin(AreaAt(spot, marked), screen));
        if (open is []) // What it points at is nearly as wide as the screen.
            open = [.. from spot in spots where spot.Level != Level.Beside
                       let inside = spot with { Shift = ShiftInto(screen, AreaAt(spot, marked)) }
                       where IsWithin(AreaAt(inside, marked), screen) select inside];
        if (open is [])
            return;
        var texts = page.GetAllBelow<Text>();
        if (controls)
            texts.AddRange(controls.GetAllBelow<Text>());
        if (UI.Tip.GetBaseUI<SkillInfoTip>(UIType.Tip_SkillInfo) is { State: BaseItem.StateEnum.Show } tip)
            texts.Add(tip.labDescribe);
        texts = texts.FindAll(IsShown);
        if (TopBoard.instance is var bar && bar && bar.Object.ActiveInTree && !FocusManager.IsCovered(bar.Object))
            texts.AddRange(bar.Object.GetAllBelow<Text>()); // The purse stays readable above every page, however little is in it.
        var lines = texts.ConvertAll(text => AreaOf(text, marked));
        if (sparesFighters)
            lines.AddRange(from fighter in Game.SeenFighter.All.ToArray()
                           let area = fighter.Head with { X = fighter.Head.X - marked.LocalPosition.X, Y = fighter.Head.Y - marked.LocalPosition.Y }
                           where !marked.Area.Contains(new(area.Center.X, area.Y + 1)) // The chin of the one at whom it points.
                           select area);
        if (held is { } now && IsFree(now, Tolerance))
            return;
        var best = open[Math.Max(Array.FindIndex(open, spot => IsFree(spot)), 0)];
        held = best;
        var place = (RectPlace)Place;
        place.AnchorMin = place.AnchorMax = best.Corner;
        place.LocalScale = new(best.Turn.X, best.Turn.Y, 1);
        place.AnchoredPosition = best.Offset;

        bool IsFree(Spot spot, float spare = 0)
        {
            var area = AreaAt(spot, marked, spare);
            return !lines.Exists(line => line.Overlaps(area));
        }
    }

    /// <summary>What the hand would cover, in the space of what it points at.</summary>
    Rect AreaAt(Spot spot, RectPlace marked, float spare = 0)
    {
        var inset = 2 * (Edge + spare);
        var size = picture.Size - new Vector2(inset, inset);
        var corner = new Vector2(marked.Area.X, marked.Area.Y) + spot.Corner * marked.Size;
        var middle = corner + spot.Offset + ((Vector2)picture.LocalPosition + picture.Area.Center) * spot.Turn;
        return new(middle.X - size.X / 2, middle.Y - size.Y / 2, size.X, size.Y);
    }

    static float ShiftInto(Rect screen, Rect area) =>
        Math.Min(screen.Right - Tolerance - area.Right, 0) + Math.Max(screen.X + Tolerance - area.X, 0);

    static bool IsWithin(Rect area, Rect outer) => area.X >= outer.X && area.Y >= outer.Y && area.Right <= outer.Right && area.Top <= outer.Top;

    static bool IsShown(Text text) =>
        text.PreferredWidth >= NarrowestLabel && (text.Object.GetAbove<ClipArea>() is not { } clip || clip.WorldArea.Contains((Vector2)text.Rect.ToWorld((Vector3)text.Rect.Area.Center)));

    /// <summary>The lines of a text without the empty part of its rectangle.</summary>
    static Rect AreaOf(Text text, RectPlace marked)
    {
        var area = text.Rect.Area;
        var size = new Vector2(Math.Min(text.PreferredWidth, area.Width), Math.Min(text.PreferredHeight, area.Height));
        var (column, row) = ((int)text.Align % 3, (int)text.Align / 3);
        var corner = new Vector2(area.X + (area.Width - size.X) * column / 2, area.Y + (area.Height - size.Y) * (2 - row) / 2);
        return text.Rect.AreaIn(marked, new(corner.X, corner.Y, size.X, size.Y));
    }
}
