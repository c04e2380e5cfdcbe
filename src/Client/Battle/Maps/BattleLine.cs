namespace Game;

/// <summary>The loose line in which one side of a fight is shown, opposite the other. Every second fighter stands a step behind.</summary>
class BattleLine(bool isOurs)
{
    /// <summary>How far the foremost are from the middle between both sides, so that their blows are seen.</summary>
    const float Clear = 1.4f;

    /// <summary>From the left to the right.</summary>
    readonly List<CharacterRenderer> order = [];

    /// <summary>Brings the fighters into the order in which they stand. Neighbours change places only when one has clearly passed the other.</summary>
    /// <returns>The middle of their spots, or nothing if the side is empty.</returns>
    public Vector2? Gather(Span<CrowdMember> all)
    {
        const float passing = 2;
        for (var i = order.Count - 1; i >= 0; i--)
            if (IndexOf(all, order[i]) < 0)
                order.RemoveAt(i);
        var sum = Vector2.Zero;
        foreach (var member in all)
            if (member.Body.characterState.union == CharacterUnion.Union_2 == isOurs)
            {
                sum += member.Spot;
                if (!order.Contains(member.Body))
                    Insert(all, member);
            }
        for (var i = 1; i < order.Count; i++)
            if (PlaceOf(all, i - 1) - PlaceOf(all, i) > passing)
                (order[i - 1], order[i]) = (order[i], order[i - 1]);
        return order.Count > 0 ? sum / order.Count : null;
    }

    void Insert(Span<CrowdMember> all, CrowdMember member)
    {
        var at = order.Count;
        while (at > 0 && PlaceOf(all, at - 1) > member.Home.X)
            at--;
        order.Insert(at, member.Body);
    }

    /// <param name="middle">Between both sides.</param>
    public void Form(Span<CrowdMember> all, Vector2 middle)
    {
        // In a high picture the lines lie one behind the other, and in a wide one each leads from the middle out to its edge.
        var (length, step) = App.Television ? (3.4f, 2.6f) : (4.2f, 1.5f);
        const int usual = 5;
        var last = order.Count - 1;
        var gap = length / Math.Max(usual - 1, last);
        var side = isOurs ? -1 : 1;
        for (var i = 0; i <= last; i++)
        {
            ref var member = ref all[IndexOf(all, order[i])];
            var along = (i - last / 2f) * gap;
            var back = i % 2 * step;
            member.Home += middle - member.Spot + (App.Television
                ? new Vector2(along + side * (Clear + last * gap / 2), back - step / 2) : new(along, side * (Clear + back)));
        }
    }

    float PlaceOf(Span<CrowdMember> all, int index) => all[IndexOf(all, order[index])].Home.X;

    static int IndexOf(Span<CrowdMember> all, CharacterRenderer body)
    {
        for (var i = 0; i < all.Length; i++)
            if (ReferenceEquals(all[i].Body, body))
                return i;
        return -1;
    }
}
