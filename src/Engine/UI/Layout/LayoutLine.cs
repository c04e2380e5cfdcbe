/*
 * Measures and places children in sequence along the axis named by IsVertical, and aligns them one
 * by one on the other axis. Both measuring and placing start from Natural, the length before any
 * adjustment. Along the axis, PlaceAlong then shrinks children towards Smallest when room is
 * short, or hands out free room by Weight. The Size and Fill settings of an axis decide which of
 * these adjustments can apply.
 */
namespace Engine;

/// <summary>What rows and columns share: children one after the other along one axis.</summary>
public abstract class LayoutLine : LayoutGroup
{
    float spacing;
    bool sizeWidth, sizeHeight, fillWidth, fillHeight;

    public float Spacing { get => spacing; set => Change(ref spacing, value); }

    /// <summary>Whether children get their preferred size rather than keeping their own.</summary>
    public bool SizeWidth { get => sizeWidth; set => Change(ref sizeWidth, value); }
    public bool SizeHeight { get => sizeHeight; set => Change(ref sizeHeight, value); }

    /// <summary>Shares free room among the children.</summary>
    public bool FillWidth { get => fillWidth; set => Change(ref fillWidth, value); }
    public bool FillHeight { get => fillHeight; set => Change(ref fillHeight, value); }

    private protected abstract bool IsVertical { get; }

    /// <summary>
    /// Walks the children itself instead of calling FindChildren, because it may be asked for a
    /// nested group's size while the parent is still looping over the shared list.
    /// </summary>
    private protected override float ContentSize(bool vertical)
    {
        var along = vertical == IsVertical;
        float size = 0;
        var count = 0;
        for (var i = 0; i < Place.ChildCount; i++)
        {
            if (Place.Child(i) is not RectPlace child || !IsPlaced(child))
                continue;
            var wanted = Natural(child, vertical);
            size = along ? size + wanted : Math.Max(size, wanted);
            count++;
        }
        // Spacing lies only between children: lengths 10, 20 and 30 with spacing 5 need 70 along
        // the line, but 30 across it.
        return along && count > 1 ? size + spacing * (count - 1) : size;
    }

    private protected override void PlaceContent(bool vertical)
    {
        var children = FindChildren();
        if (children.Count == 0)
            return;
        if (vertical == IsVertical)
            PlaceAlong(children, vertical);
        else
            PlaceAcross(children, vertical);
    }

    void PlaceAlong(List<RectPlace> children, bool vertical)
    {
        float total = spacing * (children.Count - 1), least = total, weights = 0;
        foreach (var child in children)
        {
            total += Natural(child, vertical);
            least += Smallest(child, vertical);
            weights += Weight(child, vertical);
        }

        var room = Room(vertical);
        var free = Math.Max(room - total, 0);
        // The share of its slack that each child gives up, from 0 to 1. Naturals 80 and 60 with
        // smallest 40 each and spacing 10 make total 150 and least 90; room 120 gives 30 / 60 =
        // .5, so lengths 60 and 50. The test against least avoids dividing by zero when nothing
        // can shrink.
        var squeeze = total > room && total > least ? Math.Min((total - room) / (total - least), 1) : 0;
        var at = Start(weights > 0 ? Math.Max(room, total) : total - squeeze * (total - least), vertical);
        foreach (var child in children)
        {
            var natural = Natural(child, vertical);
            var length = natural - squeeze * (natural - Smallest(child, vertical));
            if (weights > 0)
                length += free * Weight(child, vertical) / weights;
            Set(child, at, length, vertical);
            at += length + spacing;
        }
    }

    void PlaceAcross(List<RectPlace> children, bool vertical)
    {
        var room = Room(vertical);
        foreach (var child in children)
        {
            var natural = Natural(child, vertical);
            // A sized child follows the room between its limits: with smallest 20 and natural 80,
            // room 50 gives 50, room 10 gives 20 and room 100 gives 80.
            var length = Fills(vertical) ? room : Sizes(vertical) ? Math.Clamp(room, Smallest(child, vertical), natural) : natural;
            Set(child, Start(length, vertical), length, vertical);
        }
    }

    bool Sizes(bool vertical) => vertical ? sizeHeight : sizeWidth;
    bool Fills(bool vertical) => vertical ? fillHeight : fillWidth;

    /// <summary>Returns a child's length before stretching or shrinking.</summary>
    float Natural(RectPlace child, bool vertical)
    {
        if (Sizes(vertical) || child.Object.Get<FitContent>() is { Active: true } fitted && fitted.Fits(vertical))
        {
            var wanted = Layout.Wanted(child.Object, vertical);
            if (wanted >= 0)
                return wanted;
        }
        // Filling children without a wanted size start from 0, so their length comes from the
        // shared room and not from what the last pass gave them.
        return Fills(vertical) ? 0 : vertical ? child.Height : child.Width;
    }

    /// <summary>How far a child may shrink when there is no room for all.</summary>
    float Smallest(RectPlace child, bool vertical) =>
        Sizes(vertical) && Layout.Wanted(child.Object, vertical) >= 0 ? Math.Max(Layout.Least(child.Object, vertical), 0) : Natural(child, vertical);

    float Weight(RectPlace child, bool vertical)
    {
        var flexible = Layout.Flexible(child.Object, vertical);
        // When filling, a child without a flexible value weighs 1, but an explicit 0 keeps it from
        // growing. When only sizing, just children with a positive value grow.
        return Fills(vertical) ? flexible >= 0 ? flexible : 1 : Sizes(vertical) ? Math.Max(flexible, 0) : 0;
    }
}
