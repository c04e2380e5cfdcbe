namespace Game;

/// <summary>The loose line in which one side of a fight is shown, opposite the other. Every second fighter stands a step behind.</summary>
class BattleLine(bool isOurs)
{
    /// <summary>How far the foremost are from the middle between both sides, so that their blows are seen.</summary>
    const float Clear = 1.4f;

    readonly StandingOrder order = new();

    /// <returns>The middle of the fighters' spots, or nothing if the side is empty.</returns>
    public Vector2? Gather(Span<CrowdMember> all)
    {
        order.Update(all, CharacterUnion.Union_2, isOurs);
        var sum = Vector2.Zero;
        for (var i = 0; i < order.Count; i++)
            sum += order.Member(all, i).Spot;
        return order.Count > 0 ? sum / order.Count : null;
    }

    /// <param name="middle">Between both sides.</param>
    public void Form(Span<CrowdMember> all, Vector2 middle)
    {
        // In a high picture the lines lie one behind the other, and in a wide one each leads from the middle out to its edge.
        var (length, step) = App.Television ? (3, 2) : (4.2f, 1.5f);
        const int usual = 5;
        var last = order.Count - 1;
        var gap = length / Math.Max(usual - 1, last);
        var side = isOurs ? -1 : 1;
        for (var i = 0; i <= last; i++)
        {
            ref var member = ref order.Member(all, i);
            var along = (i - last / 2f) * gap;
            var back = i % 2 * step;
            member.Home += middle - member.Spot + (App.Television
                ? new Vector2(along + side * (Clear + last * gap / 2), back - step / 2) : new(along, side * (Clear + back)));
        }
    }
}
