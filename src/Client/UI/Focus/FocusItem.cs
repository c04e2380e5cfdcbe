using System.Collections;

namespace ZorvPlugin.Focus;

/// <summary>
/// A control that a remote control can reach. On television every control gets one automatically; a template declares it only to
/// change its settings.
/// </summary>
public class FocusItem : Component
{
    /// <summary>The bonus for the next control in a straight line, and how straight and near that must be.</summary>
    const float NeighbourBonus = 1500, Straight = .99f, Near = 1.1f;

    /// <summary>The bonus for any control in a straight line, and how near that must be.</summary>
    protected const float LineBonus = .4f, InLine = .2f;

    /// <summary>The bonus that decides between a row and the button in it: the one whose centre is straight ahead.</summary>
    const float CentredBonus = .01f;

    /// <summary>The cosine from which a control lies ahead rather than aside.</summary>
    protected const float Ahead = .7f;

    /// <summary>The cosine from which a building stands between two entries of the city.</summary>
    protected const float Between = .5f;

    /// <summary>The share of the way to a control's edge that leads ahead at least.</summary>
    const float Aslant = .5f;

    /// <summary>Controls overlap when their centres are closer than this part of their sizes.</summary>
    const float Apart = .8f;

    /// <summary>How far neighbours may overlap, and how much farther something still looks as near.</summary>
    const float Touch = 16 * Canvas.Unit, Alike = 40 * Canvas.Unit;

    /// <summary>Distances count in steps of 100 pixels.</summary>
    const float Step = 100 * Canvas.Unit;

    /// <summary>Takes the focus before all other controls when the focus is chosen anew.</summary>
    public bool ForceFirstFocus;

    /// <summary>Prefers this control on its screen. The template sets it at first, and later the last click does.</summary>
    public bool FirstFocus;

    /// <summary>Remembers <see cref="FirstFocus"/> when the control is rebuilt.</summary>
    public bool TraceFirstFocus;
    public FocusRoot? Root;

    /// <summary>Decides between controls with the same name, such as those of several rows.</summary>
    internal double UsedAt { get; set; }

    /// <summary>Whether its last press has cost nothing.</summary>
    internal bool WasFree { get; private set; }

    /// <summary>
    /// Whether its last press has led to a question, or at once to a dialog. What pays without asking waits for the server's answer.
    /// </summary>
    internal bool AsksFirst { get; set; }

    /// <summary>The rectangle that the focus mark surrounds.</summary>
    public RectPlace? Target;
    public Vector2 OffsetPos;

    /// <summary>While this rectangle is active, the mark surrounds it instead.</summary>
    public RectPlace? ForceFocusPos;

    /// <summary>Whether the mark shows and OK clicks.</summary>
    public bool IsShowEffect = true;

    /// <summary>Whether the mark glides to this control instead of jumping.</summary>
    public bool UseLerpEffect = true;

    /// <summary>Can have the focus also when it is transparent.</summary>
    public bool IgnoreAlpha;

    // The weights of distance, direction and a shared root in the search for the next control.
    public float DisWeight = 1, AngleWeight = 1, RootWeight;

    /// <summary>The least cosine between an arrow key and the way to a control.</summary>
    public float Dot = .2f;

    public bool DisableLeft, DisableRight, DisableUp, DisableDown;
    public FocusItem? Left, Right, Up, Down;
    public Action OnLoseFocus = Nothing, OnGetFocus = Nothing;

    /// <summary>The player presses the first key on a screen that has given this control the focus.</summary>
    public Action OnSteered = Nothing;
    public bool isActive = true;

    bool isRegistering;
    ScrollView? view;

    static void Nothing() { }

    protected static FocusManager Manager => FocusManager.Ins;

    /// <summary>A key that identifies the control even after it is rebuilt.</summary>
    public string EncodeString
    {
        get
        {
            var parent = Place.Parent;
            var above = parent ? parent.Parent : null;
            return $"{(Root ? Root.Object.Name : "")}{(above ? above.Object.Name : "")}{(parent ? parent.Object.Name : "")}{Object.Name}";
        }
    }

    public virtual bool IsActive
    {
        get => isActive && IsOn && IsVisible && Object.Get<IWorth>() is not { Worth: FirstChoice.Worth.Spent };
        set => isActive = value;
    }

    bool IsOn => Object.ActiveInTree && Active;

    bool IsVisible
    {
        get
        {
            var image = Object.Get<Image>();
            if (image && (!image.TakesHits || PlaxoGrey.IsGrey(image)))
                return false;
            var group = Object.Get<Group>();
            return IgnoreAlpha || (!image || image.Color.A > 0) && (!group || group.Alpha > 0);
        }
    }

    protected override void OnCreated()
    {
        if (!Target)
            Target = Object.Rect;
    }

    protected override void OnEnabled()
    {
        if (App.Television)
            StartRoutine(Register());
    }

    protected override void OnDisabled()
    {
        if (!App.Television)
            return;
        if (isRegistering)
            OnRegistered();
        Manager.UnRegister(Root, this);
    }

    public IEnumerator Register()
    {
        isRegistering = true;
        Manager.CanUpdate = false;
        yield return null;
        yield return null;
        if (!isRegistering)
            yield break; // It has been switched off meanwhile.
        FindRoot();
        Manager.Register(Root!, this, OnRegistered);
    }

    void OnRegistered()
    {
        isRegistering = false;
        Manager.CanUpdate = true;
    }

    protected virtual void FindRoot()
    {
        if (!Root)
            Root = FocusRoot.Of(Object);
        view = Object.GetAbove<ScrollView>(hidden: true);
    }

    /// <summary>Returns the control that an arrow key leads to, or this one when there is none.</summary>
    public virtual FocusItem Get(FocusDirType dir, List<FocusItem>? list)
    {
        if (list is null || IsBlocked(dir))
            return this;
        ReleaseFirst();
        return Neighbour(dir) is var neighbour && neighbour && neighbour.IsActive ? neighbour : Search(dir, list);
    }

    protected FocusItem Search(FocusDirType dir, List<FocusItem> list)
    {
        var found = Search(VectorOf(dir), list);
        if (!found)
            return this;
        found = Before(found, VectorOf(dir), list);
        if (dir is FocusDirType.Left or FocusDirType.Right && IsRisky(found) && !IsAhead(found, VectorOf(dir)))
            return Search(dir, list.FindAll(static item => !IsRisky(item)));
        if (dir is FocusDirType.Up or FocusDirType.Down && FirstChoice.Of(found) == FirstChoice.Worth.WayOut && Instead(found, dir, list) is var nearer && nearer)
            return nearer; // The back key leaves the screen anyway.
        // A building of the city that stands in between comes before an entry at the upper or lower edge behind it.
        if (dir is FocusDirType.Up or FocusDirType.Down && this is not Focus3DItem && found is not Focus3DItem
            && Search(VectorOf(dir), list.FindAll(static item => item is Focus3DItem), Between) is var building && building
            && DistanceTo(building) < GapTo(found))
            return building;
        if (dir is FocusDirType.Up or FocusDirType.Down && found.view && found.view != view)
            found = NearestInColumn(found, VectorOf(dir), list);
        // From outside, keys come to a row before they come to the pictures in it.
        var row = found.Row;
        return row && row.IsActive && row != this && !Place.IsBelow(row.Place) && FirstChoice.Of(found) == FirstChoice.Worth.Aside ? row : found;
    }

    /// <summary>The eye meets first what stands straight ahead between the edges of this control, wherever its centre is.</summary>
    FocusItem Before(FocusItem found, Vector3 dir, List<FocusItem> list)
    {
        if (this is Focus3DItem || found is Focus3DItem)
            return found;
        var (best, nearest) = (found, IsAhead(found, dir) ? Depth(found, dir) + Touch : GapTo(found) + Alike);
        foreach (var item in list)
        {
            if (item == this || item == found || item is Focus3DItem || !item.IsActive || !IsAhead(item, dir) || IsNested(item, this) || IsNested(item, found)
                || Root && IsBeside(found) && !IsBeside(item))
                continue;
            var depth = Depth(item, dir) + (IsAhead(found, dir) ? 2 * MathF.Abs(Vector3.Dot(dir, (Vector3)item.HalfSize)) : 0);
            if (depth < nearest && CanReach(item, item.GetFocusPos(true), Vector3.Distance(item.GetFocusPos(true), GetFocusPos(true))))
                (best, nearest) = (item, depth);
        }
        return best;
    }

    /// <summary>What lies nearer than the way out, even if it stands far aside.</summary>
    FocusItem? Instead(FocusItem wayOut, FocusDirType dir, List<FocusItem> list)
    {
        var reach = GapTo(wayOut);
        var others = list.FindAll(item => item != this && item.IsActive && FirstChoice.Of(item) != FirstChoice.Worth.WayOut && GapTo(item) < reach);
        var straight = Search(dir, others);
        return straight != this ? straight
            : others.FindAll(item => !IsNested(item, this) && Depth(item, VectorOf(dir)) >= GapTo(item) * Aslant && CanReach(item, item.GetFocusPos(true), DistanceTo(item)))
                .MinBy(GapTo);
    }

    /// <summary>Whether a careless press costs money or leaves the screen.</summary>
    static bool IsRisky(FocusItem item) => FirstChoice.Of(item) is FirstChoice.Worth.Paid or FirstChoice.Worth.WayOut;

    static bool IsNested(FocusItem a, FocusItem b) => a.Place.IsBelow(b.Place) || b.Place.IsBelow(a.Place);

    /// <summary>Whether at least half of the smaller side of the two controls lies in one row or column.</summary>
    bool IsAhead(FocusItem item, Vector3 dir)
    {
        Vector2 way = (Vector2)(item.GetFocusPos(true) - GetFocusPos(true)), own = HalfSize, other = item.HalfSize;
        var (aside, reach, least) = dir.X != 0 ? (way.Y, own.Y + other.Y, Math.Min(own.Y, other.Y)) : (way.X, own.X + other.X, Math.Min(own.X, other.X));
        return reach - MathF.Abs(aside) >= least && Depth(item, dir) >= -Touch;
    }

    /// <summary>The free way to a control's near edge.</summary>
    float Depth(FocusItem item, Vector3 dir) =>
        Vector3.Dot(dir, item.GetFocusPos(true) - GetFocusPos(true)) - MathF.Abs(Vector3.Dot(dir, (Vector3)(HalfSize + item.HalfSize)));

    /// <summary>The free way between the edges of two controls.</summary>
    internal float GapTo(FocusItem item)
    {
        var (way, reach) = (item.GetFocusPos(true) - GetFocusPos(true), HalfSize + item.HalfSize);
        return new Vector2(Math.Max(MathF.Abs(way.X) - reach.X, 0), Math.Max(MathF.Abs(way.Y) - reach.Y, 0)).Length;
    }

    float DistanceTo(FocusItem item) => Vector3.Distance(item.GetFocusPos(true), GetFocusPos(true));

    /// <summary>
    /// From outside a list, keys come to its nearest row. A farther one may lie at a better angle, because the controls of all rows
    /// stand aside in one column.
    /// </summary>
    FocusItem NearestInColumn(FocusItem found, Vector3 dir, List<FocusItem> list)
    {
        var best = found;
        foreach (var item in list)
            if (item.view == found.view && item.IsActive && MathF.Abs(WayTo(item).X - WayTo(found).X) < found.HalfSize.X
                && Depth(item) > HalfSize.Y && Depth(item) < Depth(best) && CanReach(item, item.GetFocusPos(true), WayTo(item).Length))
                best = item;
        return best;

        Vector3 WayTo(FocusItem item) => item.GetFocusPos(true) - GetFocusPos(true);
        float Depth(FocusItem item) => Vector3.Dot(dir, WayTo(item));
    }

    /// <summary>The row of a list in which this control lies, if the row can have the focus itself.</summary>
    protected virtual FocusItem? Row => null;

    internal bool IsBlocked(FocusDirType dir) => dir switch
    {
        FocusDirType.Left => DisableLeft,
        FocusDirType.Right => DisableRight,
        FocusDirType.Up => DisableUp,
        _ => DisableDown,
    };

    protected FocusItem? Neighbour(FocusDirType dir) => dir switch
    {
        FocusDirType.Left => Left,
        FocusDirType.Right => Right,
        FocusDirType.Up => Up,
        _ => Down,
    };

    static Vector3 VectorOf(FocusDirType dir) => dir switch
    {
        FocusDirType.Left => -Vector3.Right,
        FocusDirType.Right => Vector3.Right,
        FocusDirType.Up => Vector3.Up,
        _ => -Vector3.Up,
    };

    /// <summary>
    /// Returns the nearest and best aligned control in a direction. What lies ahead on the same screen or bar comes first.
    /// What lies aside is found only where nothing lies ahead and not from the end of a row. Left and right never lead to the purse: it lies above.
    /// </summary>
    public virtual FocusItem? Search(Vector3 dir, List<FocusItem> list) => AheadOrAside(dir, list, Dot);

    protected FocusItem? AheadOrAside(Vector3 dir, List<FocusItem> list, float leastDot)
    {
        if (Root && Search(dir, list.FindAll(IsBeside), Ahead) is var beside && beside)
            return beside;
        if (dir.X != 0 && NearestInListBeside(dir, list) is var cell && cell)
            return cell;
        var others = dir.X == 0 ? list : list.FindAll(item => item.Root == Root || !(item.Root && item.Root.IsPurse));
        return Search(dir, others, Ahead) is var found && found || dir.X != 0 && Search(-dir, list, Straight) ? found : Search(dir, others, leastDot);
    }

    /// <summary>A list that stands in the way is reached also where its few cells end above this control.</summary>
    FocusItem? NearestInListBeside(Vector3 dir, List<FocusItem> list)
    {
        var from = GetFocusPos(true);
        return list.FindAll(item => item.IsActive && item.view && item.view != view && IsBeside(item) && StandsInWay((RectPlace)item.view.Place))
            .MinBy(item => Vector3.Distance(item.GetFocusPos(true), from));

        bool StandsInWay(RectPlace rect)
        {
            var (at, area) = ((Vector2)rect.ToLocal(from), rect.Area);
            return at.Y > area.Y && at.Y < area.Top && (dir.X > 0 ? at.X < area.X : at.X > area.Right);
        }
    }

    /// <summary>A screen can have several roots, but each bar is one by itself.</summary>
    bool IsBeside(FocusItem item) => item.Root == Root || item.Root && !item.Root.IsBar && !Root!.IsBar;

    protected FocusItem? Search(Vector3 dir, List<FocusItem> list, float leastDot)
    {
        var from = GetFocusPos(true);
        FocusItem? best = null;
        float bestScore = 0;
        foreach (var item in list)
        {
            if (item == this || !item.IsActive)
                continue;
            var to = item.GetFocusPos(true);
            if (to == from)
            {
                // A control that has just been switched off may lie under the one that replaces it.
                if (IsActive)
                    Log.Error("找到完全重合的点，跳过" + item.Object.Name, this);
                continue;
            }
            var way = Straightened(to - from, dir, item);
            var distance = way.Length;
            var dot = Vector3.Dot(dir, way.Normalized);
            if (dot <= leastDot || !CanReach(item, to, distance))
                continue;
            var nearness = DisWeight * Step / distance;
            var score = nearness + dot * AngleWeight + CentredBonus * Vector3.Dot(dir, (to - from).Normalized);
            if (dot > Straight)
                score += Bonus(item, nearness);
            if (item.Root == Root)
                score += RootWeight;
            if (score > bestScore)
                (best, bestScore) = (item, score);
        }
        return best;
    }

    /// <summary>
    /// Counts all controls along the edge of a wide control as aligned, not only those with the same centre. What stands above it lies neither to
    /// its left nor to its right.
    /// </summary>
    Vector3 Straightened(Vector3 way, Vector3 dir, FocusItem item)
    {
        Vector2 own = HalfSize, other = item.HalfSize;
        var isInRow = MathF.Abs(way.Y) < Math.Max(own.Y, other.Y);
        var isInColumn = MathF.Abs(way.X) < Math.Max(own.X, other.X);
        var least = isInRow && isInColumn ? new Vector2(Math.Min(own.X, other.X), Math.Min(own.Y, other.Y)) : (own + other) * Apart;
        var isBeside = isInRow && (dir.X != 0 || !isInColumn);
        if (isBeside && MathF.Abs(way.X) > least.X)
            way.Y = 0;
        if (isInColumn && !isBeside && MathF.Abs(way.Y) > least.Y)
            way.X = 0;
        return way;
    }

    Vector2 HalfSize => Target is var rect && rect ? rect.Size * (Vector2)rect.WorldScale / 2 : Vector2.Zero;

    internal bool SharesList(FocusItem other) => view && view == other.view;

    internal bool Overlaps(FocusItem other)
    {
        var (way, reach) = (GetFocusPos(true) - other.GetFocusPos(true), HalfSize + other.HalfSize);
        return MathF.Abs(way.X) < reach.X && MathF.Abs(way.Y) < reach.Y;
    }

    /// <summary>The extra score of an aligned control.</summary>
    protected virtual float Bonus(FocusItem item, float nearness) =>
        nearness > Near && (item.Place.Parent == Place.Parent || item.Place.Parent == Place) ? NeighbourBonus :
        nearness > InLine ? LineBonus : 0;

    /// <summary>
    /// A control that is scrolled out of view can be reached only from the same list and within one view length, because the cells
    /// between may not exist yet. A list can lie in the row of another one.
    /// </summary>
    bool CanReach(FocusItem item, Vector3 at, float distance)
    {
        if (!item.Admits(this, at))
            return false;
        for (var around = item.view; around && around.Place is RectPlace rect; around = FocusScrollViewItem.ViewAround(around))
        {
            var isReached = Place.IsBelow(rect)
                ? distance <= Math.Max(rect.Width, rect.Height) * rect.WorldScale.Y
                : rect.Area.Contains((Vector2)rect.ToLocal(at));
            if (!isReached)
                return false;
        }
        return true;
    }

    /// <summary>Whether arrow keys may lead here from another control.</summary>
    protected virtual bool Admits(FocusItem from, Vector3 at) => true;

    public virtual void OnFocused()
    {
        if (Manager.ClickEnable)
            OnGetFocus();
        if (Object.Get<TextInput>() is not { Editing: true })
            Pointers.Selected = null;
    }

    public virtual void OnLostFocuse() => OnLoseFocus();

    public virtual void OnPointerDown()
    {
        if (!IsShowEffect || !Manager.ClickEnable)
            return;
        if (IsInstant || Object.Get<GameUI.IHoldable>() is not null)
            Manager.Hold(Object);
        if (IsInstant)
            DoPointerClick();
    }

    public virtual void OnPointerUp()
    {
        if (!IsInstant)
            DoPointerClick();
    }

    bool IsInstant => Object.Get<GameUI.IInstant>() is not null;

    public virtual void DoPointerClick()
    {
        if (IsShowEffect && Manager.ClickEnable)
        {
            var level = GameUI.UI.Dialog.CurrentStack;
            AsksFirst = false;
            NotePrice();
            FocusManager.Click(Object);
            AsksFirst |= GameUI.UI.Dialog.CurrentStack != level;
        }
        Manager.CanUpdate = true;
        HoldFirst();
    }

    /// <summary>Notes whether the press that comes now is free, be it the player's own or one that a guide passes on.</summary>
    internal void NotePrice() => WasFree = FirstChoice.Of(this) != FirstChoice.Worth.Paid;

    /// <summary>Makes this control the first to get the focus on its screen.</summary>
    public void HoldFirst()
    {
        Manager.NoteUse(this);
        FirstFocus = true;
        if (TraceFirstFocus)
            Manager.AddFirstFocus(EncodeString);
    }

    public void ReleaseFirst()
    {
        FirstFocus = false;
        if (TraceFirstFocus)
            Manager.RemoveFirstFocus(EncodeString);
    }

    /// <summary>The rectangle that the focus mark surrounds now.</summary>
    public RectPlace? MarkedPlace => ForceFocusPos && ForceFocusPos.Object.Active ? ForceFocusPos : Target;

    /// <summary>Returns the centre in world space, for the direction search or for the focus mark.</summary>
    public virtual Vector3 GetFocusPos(bool ignorePos = false)
    {
        var rect = ignorePos || !ForceFocusPos || !ForceFocusPos.Object.Active ? Object.Rect : ForceFocusPos;
        var middle = rect ? rect.ToWorld((Vector3)rect.Area.Center) : Place.Position;
        return middle + (Vector3)OffsetPos;
    }
}
