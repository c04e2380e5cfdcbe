/*
 * Checks how places in a tree follow each other: world values worked out from local ones, new
 * parents, sibling order, version counters and rectangles anchored to their parent. Each test
 * builds a small tree with New or NewRect, changes one place and reads the effect on others, so
 * later lines depend on the state left by earlier ones. Near compares with a tolerance of .001,
 * since turning and scaling leave rounding errors.
 */
namespace Tests.Objects;

public class PlaceTests : GameTest
{
    static Place New(Place? parent = null, Vector3 position = default) => new SceneObject("", parent) { Place = { LocalPosition = position } }.Place;

    static void Near(Vector3 expected, Vector3 actual) => Assert.True((expected - actual).Length < .001f, $"expected {expected}, got {actual}");

    [Fact]
    public void A_place_follows_the_places_above_it()
    {
        Place a = New(null, new(10, 0, 0)), b = New(a, new(0, 1, 0)), c = New(b, new(0, 0, 1));
        a.LocalAngles = new(0, 90, 0);
        a.LocalScale = new(2, 2, 2);
        // Within a, c lies at (0, 1, 1). Doubled, that is (0, 2, 2); the quarter turn about Y
        // carries +Z to +X, giving (2, 2, 0), and a's own position adds 10 to X.
        Near(new(12, 2, 0), c.Position);
        Near(new(1, 0, 0), c.Forward);
        Near(new(2, 2, 2), c.WorldScale);
        Near(new(0, 0, 1), b.ToLocal(c.Position));
        c.Position = new(5, 6, 7);
        Near(new(5, 6, 7), c.Position);
        c.Rotation = Quaternion.FromAngles(10, 20, 30);
        Near(new(10, 20, 30), c.Angles);
        c.LookAt(new(5, 6, 0));
        Near(new(0, 0, -1), c.Forward);
        // The step follows c's own axes, now facing -Z, so Z falls from 7 to 5. The inherited
        // scale of 2 must not stretch it to 4.
        c.Move(new(0, 0, 2));
        Near(new(5, 6, 5), c.Position);
        c.Move(new(0, 0, 2), inWorldAxes: true);
        Near(new(5, 6, 7), c.Position);
    }

    [Fact]
    public void A_negative_scale_mirrors()
    {
        Place a = New(), b = New(a, new(1, 0, 0));
        a.LocalScale = new(-1, 1, 1);
        b.LocalAngles = new(0, 0, 30);
        Near(new(-1, 0, 0), b.Position);
        // Mirroring X reverses the sense of a turn about Z, so 30 degrees read as -30, reported as
        // 330.
        Near(new(0, 0, 330), b.Angles);
        Near(new(-1, 1, 1), b.WorldScale);
        // A point beside the origin is compared, because b.Position alone would not reveal a turn
        // or a mirroring lost while changing parents.
        var corner = b.ToWorld(new(1, 0, 0));
        b.SetParent(null);
        Near(corner, b.ToWorld(new(1, 0, 0)));
        b.SetParent(a);
        Near(corner, b.ToWorld(new(1, 0, 0)));
        b.Rotation = Quaternion.FromAngles(0, 0, 10);
        Near(new(0, 0, 10), b.Angles);
    }

    [Fact]
    public void A_new_parent_keeps_the_place_in_the_world_or_the_local_values()
    {
        Place a = New(null, new(10, 0, 0)), b = New(null, new(1, 2, 3));
        a.LocalAngles = new(0, 0, 90);
        a.LocalScale = new(2, 2, 2);
        b.Parent = a;
        Near(new(1, 2, 3), b.Position);
        Near(new(1, 1, 1), b.WorldScale);
        // To keep a world scale of 1 under a parent scaled by 2, the local scale has to become one
        // half.
        Near(new(.5f, .5f, .5f), b.LocalScale);
        b.SetParent(null);
        b.SetParent(a, keepWorld: false);
        Near(new(1, 2, 3), b.LocalPosition);
        // Under a parent of zero scale no local position can reach (1, 1, 1). The division has to
        // end in zero, not in infinity or NaN, which would spread to the children.
        a.LocalScale = Vector3.Zero;
        b.Position = new(1, 1, 1);
        Near(Vector3.Zero, b.LocalPosition);
    }

    [Fact]
    public void Siblings_have_an_order()
    {
        var parent = New();
        Place a = New(parent), b = New(parent), c = New(parent);
        // The front is the last index: a, b, c becomes b, c, a. ToBack then gives c, b, a, and the
        // swap restores a, b, c.
        a.ToFront();
        Assert.Equal((2, 0, 1), (a.Index, b.Index, c.Index));
        c.ToBack();
        a.Swap(c);
        Assert.Equal((0, 1, 2), (a.Index, b.Index, c.Index));
        // An index past the end is clamped to the last place, giving a, c, b.
        b.Index = 99;
        Assert.Equal((0, 2, 1), (a.Index, b.Index, c.Index));
        Assert.Same(c, parent.Child(1));
    }

    [Fact]
    public void Versions_tell_what_has_moved_and_which_branch_has_changed()
    {
        Place a = New(), b = New(a), c = New(b), other = New();
        int Moved() => (a.Version, b.Version, c.Version, other.Version).GetHashCode();
        var before = (a.Version, b.Version, c.Version, other.Version);
        b.LocalPosition = new(1, 0, 0);
        // Moving b raises its own version and that of c below it by one. The parent a and the
        // unrelated tree keep theirs.
        Assert.Equal((before.Item1, before.Item2 + 1, before.Item3 + 1, before.Item4), (a.Version, b.Version, c.Version, other.Version));
        var same = Moved();
        // Writing an equal value must not count as a move, or whatever depends on the version
        // would be worked out again for nothing.
        b.LocalPosition = new(1, 0, 0);
        Assert.Equal(same, Moved());

        var (branch, others) = (a.BranchVersion, other.BranchVersion);
        // Each change happens two levels below a and must still raise a's BranchVersion. Detaching
        // c comes last, because afterwards c no longer belongs to that branch.
        foreach (var change in (Action[])[() => c.Object.Active = false, () => c.Object.Add<Probe>().Active = false, () => New(c), () => c.Parent = null])
        {
            change();
            Assert.True(a.BranchVersion > branch);
            branch = a.BranchVersion;
        }
        Assert.Equal(others, other.BranchVersion);
    }

    /// <summary>
    /// The tuple is assigned from left to right, so position and size come after the pivot. Writing
    /// the pivot shifts the position to hold the rectangle still, which would spoil a position set
    /// before it.
    /// </summary>
    static RectPlace NewRect(Place? parent, Vector2 min, Vector2 max, Vector2 pivot, Vector2 position, Vector2 size)
    {
        var rect = SceneObject.NewRect("", parent).Rect!;
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.AnchoredPosition, rect.SizeOffset) = (min, max, pivot, position, size);
        return rect;
    }

    static readonly Vector2 middle = new(.5f, .5f);

    [Fact]
    public void A_rectangle_follows_its_anchors()
    {
        var root = NewRect(null, middle, middle, middle, default, new(1000, 500));
        var rect = NewRect(root, default, new(.5f, 1), default, new(10, 20), new(-30, -40));
        // The anchors span half of 1000 by all of 500. The size offset takes 30 and 40 off,
        // leaving 470 by 460, and a pivot of zero puts the area's corner at the local origin.
        Assert.Equal(new Rect(0, 0, 470, 460), rect.Area);
        // The root's pivot is its middle, so its lower left corner is (-500, -250), to which (10,
        // 20) is added.
        Near(new(-490, -230), rect.LocalPosition);
        root.Size = new(2000, 500);
        Assert.Equal(970, rect.Width);
        Near(new(-990, -230), rect.LocalPosition);
        rect.Width = 100;
        rect.LocalPosition = new(1, 2, 3);
        // The anchored position counts from the root's lower left corner, now (-1000, -250), hence
        // 1 + 1000 and 2 + 250.
        Assert.Equal((100, new(1001, 252)), (rect.Width, rect.AnchoredPosition));
        Near(new(1, 2, 3), rect.LocalPosition);

        root.LocalScale = new(.1f, .1f, .1f);
        Span<Vector3> corners = stackalloc Vector3[4];
        // The corners run lower left, upper left, upper right, lower right. The root is 2000 by
        // 500 at a tenth of its scale, so it reaches 100 and 25 from its middle.
        root.WorldCorners(corners);
        Near(new(-100, -25), corners[0]);
        Near(new(-100, 25), corners[1]);
        Near(new(100, 25), corners[2]);
        Near(new(100, -25), corners[3]);
    }

    [Fact]
    public void Writing_the_pivot_leaves_the_rectangle_and_its_children_in_place_and_writing_anchors_moves_it()
    {
        var root = NewRect(null, middle, middle, middle, default, new(1000, 500));
        var rect = NewRect(root, default, Vector2.One, middle, new(5, 5), new(-100, -100));
        rect.LocalAngles = new(0, 0, 30);
        rect.LocalScale = new(2, 1, 1);
        Place child = NewRect(rect, middle, middle, default, new(7, 8), new(10, 10)), plain = New(rect, new(3, 4, 0));
        Span<Vector3> before = stackalloc Vector3[4], after = stackalloc Vector3[4];
        rect.WorldCorners(before);
        var (childAt, plainAt) = (child.Position, plain.Position);
        // The pivot is the local origin, so moving it has to shift the rectangle along its turned
        // and stretched axes, and give both children new local positions to cancel that shift.
        rect.Pivot = new(0, 1);
        rect.WorldCorners(after);
        for (var i = 0; i < 4; i++)
            Near(before[i], after[i]);
        Near(childAt, child.Position);
        Near(plainAt, plain.Position);

        // With both anchors on one point nothing is left to stretch over, so the size is the bare
        // offset, even when negative.
        rect.AnchorMin = rect.AnchorMax = default;
        Assert.Equal(new Vector2(-100, -100), rect.Size);
    }

    [Fact]
    public void Offsets_are_the_corners_seen_from_the_anchors()
    {
        var root = NewRect(null, middle, middle, middle, default, new(1000, 500));
        var rect = NewRect(root, default, Vector2.One, new(.3f, .6f), default, default);
        rect.OffsetMin = new(10, 20);
        rect.OffsetMax = new(-30, -40);
        Near(new(10, 20), rect.OffsetMin);
        Near(new(-30, -40), rect.OffsetMax);
        // The parent's 1000 by 500 loses 10 + 30 across and 20 + 40 upwards. Writing OffsetMax
        // must leave the corner set through OffsetMin alone, whatever the pivot.
        Near(new(960, 440), rect.Size);
        Near(new(-490, -230), root.ToLocal(rect.ToWorld(new(rect.Area.X, rect.Area.Y))));
    }
}
