/*
 * Base for groups that position and size their child rectangles: a derived class measures them in
 * ContentSize and sets them in PlaceContent. PlaceChildren runs once per axis, horizontal first,
 * because the vertical call ends the pass. NeedsPlacing then compares a hash of the sizes with the
 * one kept from that pass, while changed settings raise the mark directly. The child list is
 * static and shared by all groups, so its content holds only until the next group fills it.
 */
namespace Engine;

/// <summary>Places the rectangles below it. Hidden and ignored ones leave no gap.</summary>
public abstract class LayoutGroup : Component, ILayoutSize
{
    /// <summary>Refilled for each layout pass. Nested groups are placed only after their parent.</summary>
    private protected static readonly List<RectPlace> Children = [];

    static readonly Vector2 upperLeft = new(0, 1);

    float left, top, right, bottom;
    Align align = Align.TopLeft;
    int placed;

    public float Left { get => left; set => Change(ref left, value); }
    public float Top { get => top; set => Change(ref top, value); }
    public float Right { get => right; set => Change(ref right, value); }
    public float Bottom { get => bottom; set => Change(ref bottom, value); }
    public Align Align { get => align; set => Change(ref align, value); }

    /// <summary>
    /// -1 stands for no value, as in LayoutSize; only the preferred size is worked out from the
    /// children.
    /// </summary>
    public float MinWidth => -1;
    public float MinHeight => -1;
    public float PreferredWidth => ContentSize(vertical: false) + left + right;
    public float PreferredHeight => ContentSize(vertical: true) + top + bottom;
    public float FlexibleWidth => -1;
    public float FlexibleHeight => -1;

    internal bool IsMarked { get; set; } = true;

    /// <summary>The room that the children need, without margins.</summary>
    private protected abstract float ContentSize(bool vertical);
    private protected abstract void PlaceContent(bool vertical);

    internal void PlaceChildren(bool vertical)
    {
        PlaceContent(vertical);
        if (!vertical)
            return;
        IsMarked = false;
        // Taken after placing, so that sizes the group itself gave its children don't count as a
        // change.
        placed = Fingerprint();
    }

    /// <summary>Whether settings, the own size, or number, order or sizes of the children have changed.</summary>
    internal bool NeedsPlacing() => IsMarked || placed != Fingerprint();

    private protected void Change<T>(ref T field, T value)
    {
        // An equal value leaves the mark alone, so setting the same value again causes no new
        // layout.
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        IsMarked = true;
    }

    /// <summary>
    /// Negative when the margins exceed the rectangle.
    /// </summary>
    private protected float Room(bool vertical) =>
        vertical ? ((RectPlace)Place).Height - top - bottom : ((RectPlace)Place).Width - left - right;

    /// <summary>Where content of a length starts within the group's room, counted from the left or the top.</summary>
    private protected float Start(float length, bool vertical)
    {
        // Align counts three columns to a row: value 5 gives 5 / 3 = 1, so .5 vertically, and 5 %
        // 3 = 2, so 1 horizontally. With left margin 10, room 100 and length 40, the latter starts
        // at 10 + 60 * 1 = 70.
        var part = (vertical ? (int)align / 3 : (int)align % 3) / 2f;
        return (vertical ? top : left) + (Room(vertical) - length) * part;
    }

    private protected int CountChildren()
    {
        var count = 0;
        for (var i = 0; i < Place.ChildCount; i++)
            if (Place.Child(i) is RectPlace child && IsPlaced(child))
                count++;
        return count;
    }

    /// <summary>
    /// The result is the shared list, so a second call empties it under a caller still using it.
    /// CountChildren applies the same filter without touching it.
    /// </summary>
    private protected List<RectPlace> FindChildren()
    {
        Children.Clear();
        for (var i = 0; i < Place.ChildCount; i++)
            if (Place.Child(i) is RectPlace child && IsPlaced(child))
                Children.Add(child);
        return Children;
    }

    /// <summary>Sets one side of a child, from the group's left or upper edge.</summary>
    private protected static void Set(RectPlace child, float from, float length, bool vertical)
    {
        if (child.AnchorMin != upperLeft || child.AnchorMax != upperLeft)
        {
            // Moving the anchors can change the size, so it is put back afterwards.
            var size = child.Size;
            child.AnchorMin = child.AnchorMax = upperLeft;
            child.Size = size;
        }

        var position = child.AnchoredPosition;
        if (vertical)
        {
            if (child.Height != length)
                child.Height = length;
            // Y points up, hence the minus, and the position is that of the pivot: from 10, length
            // 40 and pivot .5 give -10 - 20 = -30.
            position.Y = -from - length * (1 - child.Pivot.Y);
        }
        else
        {
            if (child.Width != length)
                child.Width = length;
            position.X = from + length * child.Pivot.X;
        }
        if (position != child.AnchoredPosition)
            child.AnchoredPosition = position;
    }

    /// <summary>
    /// An ignoring LayoutSize exempts the child only while it is active itself.
    /// </summary>
    private protected static bool IsPlaced(RectPlace child) =>
        child.Object.Active && child.Object.Get<LayoutSize>() is not { Active: true, Ignored: true };

    int Fingerprint()
    {
        var rect = (RectPlace)Place;
        var hash = new HashCode();
        hash.Add(rect.Width);
        hash.Add(rect.Height);
        for (var i = 0; i < rect.ChildCount; i++)
        {
            // Ignored children are hashed too, so resizing one also asks for a new pass.
            if (rect.Child(i) is not RectPlace child || !child.Object.Active)
                continue;
            hash.Add(child.Object.Id);
            hash.Add(child.Width);
            hash.Add(child.Height);
        }
        return hash.ToHashCode();
    }
}
