using GameUI;
using ZorvPlugin.Focus;

namespace Tour;

/// <summary>
/// Where the arrow keys of a remote control lead on the page in front, and where the eye expects them to. Only what can be seen counts;
/// the buildings of the city stand in no rows.
/// </summary>
sealed class Arrows
{
    /// <summary>The part of the smaller control's side by which two controls stand side by side.</summary>
    const float InBeam = .5f;

    /// <summary>Pixels by which neighbours may overlap, or by which one distance may exceed another and still look the same.</summary>
    const float Touch = 16, Alike = 40;

    static readonly FocusDirType[] directions = Enum.GetValues<FocusDirType>();

    readonly List<FocusItem> all;
    readonly List<(FocusItem Item, Rect Area)> seen;

    /// <param name="all">Where the arrow keys can lead.</param>
    /// <param name="offered">The controls that can be seen.</param>
    public Arrows(List<FocusItem> all, IEnumerable<SceneObject> offered)
    {
        this.all = all;
        seen = [.. from control in offered
                   let item = control.Get<FocusItem>()
                   where item && item is not Focus3DItem && item.IsActive && all.Contains(item)
                   let whole = Sight.AreaOf(control)
                   let area = control.GetAbove<ClipArea>() is { } list ? Sight.Common(whole, Sight.AreaOf(list.Object)) : whole
                   where Sight.HitAt(area.Center) is { } hit && hit.Place.IsBelow(control.Place)
                   select (item, area)];
    }

    public List<Checks.Fault> Faults()
    {
        // Asking for a neighbour makes a control forget that it has the focus first.
        var preferred = all.FindAll(static item => item.FirstFocus);
        string[] traced = [.. FocusManager.Ins.FirstFocusItems];
        List<Checks.Fault> faults = [.. (from start in seen from direction in directions select Judge(start.Item, start.Area, direction)).OfType<Checks.Fault>()];
        preferred.ForEach(static item => item.FirstFocus = true);
        Array.ForEach(traced, FocusManager.Ins.AddFirstFocus);
        return faults;
    }

    FocusItem Next(FocusItem from, FocusDirType direction, FocusItem? origin = null) => FocusManager.Next(from, direction, all, origin);

    Checks.Fault? Judge(FocusItem from, Rect area, FocusDirType direction)
    {
        var next = Next(from, direction);
        var ahead = seen.FindAll(other => other.Item != from && !AreNested(other.Item, from) && Stands(area, other.Area, direction));
        var nearest = ahead.Count > 0 ? ahead.MinBy(other => Gap(area, other.Area, direction)) : default;
        if (next == from || next.Place.IsBelow(from.Place) || direction == FocusDirType.Down && from is FocusTabItem or FocusInputItem && FirstChoice.Of(next) >= FirstChoice.Worth.Golden)
            return null; // Rows lead to their buttons, and tabs and fields to what their page is for.
        if (seen.Find(other => other.Item == next) is not { Item: not null } target)
            return null; // A list scrolls to it.

        if (nearest.Item && nearest.Item != next && FirstChoice.Of(nearest.Item) != FirstChoice.Worth.WayOut && !AreNested(nearest.Item, next) && !SharesCell(nearest.Item, next))
        {
            var isInBeam = ahead.Exists(other => other.Item == next);
            var (way, passed) = (isInBeam ? Gap(area, target.Area, direction) : Distance(area, target.Area), Gap(area, nearest.Area, direction));
            var isMeant = !isInBeam && IsBetween(area, target.Area, nearest.Area, direction) || IsNamed(from, next, direction);
            if (!isMeant && (isInBeam ? passed + Side(nearest.Area, direction) <= way + Touch : passed <= way + Alike))
                return IsBar(nearest.Item) && !IsBar(next) && !IsBar(from) ? null : Fault("skip", $"passes over {Sight.NameOf(nearest.Item.Object)} to {Sight.NameOf(next.Object)}");
        }
        if (!nearest.Item && direction is FocusDirType.Left or FocusDirType.Right && FirstChoice.Of(next) is FirstChoice.Worth.Paid or FirstChoice.Worth.WayOut)
            return Fault("end", $"leads from the end of the row to {Sight.NameOf(next.Object)}, which costs or leads away");

        if (direction is FocusDirType.Up or FocusDirType.Down && FirstChoice.Of(next) == FirstChoice.Worth.WayOut && FirstChoice.Of(from) != FirstChoice.Worth.WayOut
            && seen.Find(other => other.Item != from && IsBar(other.Item) == IsBar(from) && FirstChoice.Of(other.Item) > FirstChoice.Worth.WayOut
                && !AreNested(other.Item, from) && Gap(area, other.Area, direction) >= Distance(area, other.Area) / 2
                && Distance(area, other.Area) + Alike < Distance(area, target.Area)) is { Item: not null } missed)
            return Fault("away", $"leads away to {Sight.NameOf(next.Object)}, although {Sight.NameOf(missed.Item.Object)} is nearer");

        var back = Next(next, FocusManager.Opposite(direction), from);
        if (back == from || AreNested(back, from))
            return null;
        if (seen.Find(other => other.Item == back) is not { Item: not null } end)
            return null;
        return back == next || Distance(target.Area, end.Area) > Distance(target.Area, area) + Alike
            ? Fault("return", $"leads to {Sight.NameOf(next.Object)}, and the opposite arrow {(back == next ? "does nothing" : $"to {Sight.NameOf(back.Object)}")}")
            : null;

        Checks.Fault Fault(string kind, string what) =>
            Checks.At(from.Object, $"{kind} {direction}", $"[{kind}] the arrow {direction} at {Sight.NameOf(from.Object)} {what}.");
    }

    /// <summary>Whether a row of its own lies between two others.</summary>
    static bool IsBetween(Rect from, Rect row, Rect to, FocusDirType direction) => Gap(from, row, direction) >= 0 && Gap(row, to, direction) >= 0;

    /// <summary>A template may lead past lesser controls to what the page is for.</summary>
    static bool IsNamed(FocusItem from, FocusItem next, FocusDirType direction) => (FirstChoice.Of(next) >= FirstChoice.Worth.Golden || next.UsedAt > 0) && next == direction switch
    {
        FocusDirType.Left => from.Left,
        FocusDirType.Right => from.Right,
        FocusDirType.Up => from.Up,
        _ => from.Down,
    };

    static bool IsBar(FocusItem item) => item.Object.GetAbove<TopBoard>() || item.Object.GetAbove<BottomBoard>();

    static bool AreNested(FocusItem a, FocusItem b) => a.Place.IsBelow(b.Place) || b.Place.IsBelow(a.Place);

    /// <summary>The arrows come to a row of a list before they come to what lies in it.</summary>
    static bool SharesCell(FocusItem a, FocusItem b) => a.Object.GetAbove<BaseLoopListItem>() is { } cell && b.Object.GetAbove<BaseLoopListItem>() == cell;

    /// <summary>Whether another control lies straight ahead, in the beam between this one's edges.</summary>
    static bool Stands(Rect from, Rect other, FocusDirType direction)
    {
        var common = direction is FocusDirType.Left or FocusDirType.Right
            ? Math.Min(from.Top, other.Top) - Math.Max(from.Y, other.Y) - InBeam * Math.Min(from.Height, other.Height)
            : Math.Min(from.Right, other.Right) - Math.Max(from.X, other.X) - InBeam * Math.Min(from.Width, other.Width);
        return common >= 0 && Gap(from, other, direction) >= -Touch;
    }

    /// <summary>The free way between two edges.</summary>
    static float Gap(Rect from, Rect to, FocusDirType direction) => direction switch
    {
        FocusDirType.Left => from.X - to.Right,
        FocusDirType.Right => to.X - from.Right,
        FocusDirType.Up => to.Y - from.Top,
        _ => from.Y - to.Top,
    };

    static float Side(Rect area, FocusDirType direction) => direction is FocusDirType.Left or FocusDirType.Right ? area.Width : area.Height;

    static float Distance(Rect a, Rect b) => new Vector2(
        Math.Max(0, Math.Max(a.X - b.Right, b.X - a.Right)), Math.Max(0, Math.Max(a.Y - b.Top, b.Y - a.Top))).Length;
}
