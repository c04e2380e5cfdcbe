namespace Game;

/// <summary>
/// Lets winners come together for the last picture of a fight, round whoever has decided it, who stands in front. Others stand before their neighbours, too, so
/// that all faces are seen. A high picture has room for more rows, which are so narrow that the view can come near.
/// </summary>
static class VictoryLine
{
    /// <summary>
    /// The rows in a high picture for each number of winners, the nearest first: how far they stand behind it, and the places of each from side to
    /// side, as they are seen. They are for fighters of size 1.
    /// </summary>
    static readonly (float Depth, float[] Places)[]?[] groups =
    [
        null, null, null,
        [(0, [0]), (1.9f, [-.62f, .62f])],
        [(0, [0]), (1.9f, [-.7f, .7f]), (4, [0])],
        [(0, [0]), (1.9f, [-.74f, .74f]), (4.6f, [-.36f, .36f])],
    ];

    /// <summary>The way from one to the next from side to side, and how far one row stands before the next, for fighters of size 1.</summary>
    static Vector2 Apart(int count) => App.Television ? new(1.05f, .6f) : new(count > 3 ? .72f : 1, 1.4f);

    /// <summary>How much farther apart neighbours are who don't stand one row apart.</summary>
    static float Wider => App.Television ? 1.3f : 2;

    /// <summary>In which row whoever leads the line stands. The front row of the others is -1.</summary>
    static int Foremost => App.Television ? -3 : -1;

    /// <param name="winners">The first of them leads the others.</param>
    /// <param name="eye">The viewer's place, from side to side and in depth.</param>
    /// <param name="gap">How much farther than others the two in the middle of a wide picture are apart, between whom one sees the giant whom they have beaten.</param>
    public static void Form(Span<CrowdMember> winners, Vector2 eye, float gap)
    {
        if (!App.Television && winners.Length < groups.Length && groups[winners.Length] is { } rows)
            FormGroup(winners, eye, rows);
        else
            FormLine(winners, eye, gap);
        var astray = Vector2.Zero;
        foreach (var winner in winners)
            astray += (winner.Home - winner.At) / winners.Length;
        foreach (ref var winner in winners)
            winner.Home -= astray;
    }

    /// <summary>Keeps all clear of a giant whom they have beaten, so that he is seen slumped on the ground over their heads, or between them in a wide picture.</summary>
    /// <param name="edge">The middle of his front, from side to side and in depth.</param>
    /// <param name="eye">The viewer's place.</param>
    public static void LeaveGiant(Span<CrowdMember> winners, Vector2 edge, Vector2 eye)
    {
        const float most = 5;
        var apart = !App.Television ? 2.2f : winners.Length > 1 ? .9f : 2;
        var over = float.NegativeInfinity;
        foreach (var winner in winners)
            over = Math.Max(over, winner.Home.Y + apart * winner.Body.Stature - edge.Y);
        var way = new Vector2(0, -Math.Clamp(over, 0, most));
        if (App.Television && winners.Length > 1)
        {
            var middle = (winners[winners.Length / 2 - 1].Home + winners[winners.Length / 2].Home) / 2;
            way.Y = -over;
            way.X = Maths.Blend(eye.X, edge.X, (middle.Y + way.Y - eye.Y) / (edge.Y - eye.Y)) - middle.X;
        }
        foreach (ref var winner in winners)
            winner.Home += way;
    }

    static void FormGroup(Span<CrowdMember> winners, Vector2 eye, (float Depth, float[] Places)[] rows)
    {
        // Nobody crosses the whole group, but long weapons rather stand behind.
        winners[1..].Sort(static (one, other) => (one.At.Y + Top(one)).CompareTo(other.At.Y + Top(other)));
        var (size, nearest) = (0f, float.PositiveInfinity);
        foreach (var winner in winners)
            (size, nearest) = (Math.Max(size, winner.Body.Stature), Math.Min(nearest, winner.At.Y - eye.Y));
        foreach (var (depth, places) in rows)
        {
            var row = winners[..places.Length];
            winners = winners[places.Length..];
            row.Sort((one, other) => Seen(one, eye).CompareTo(Seen(other, eye)));
            for (var i = 0; i < row.Length; i++)
                row[i].Home = new Vector2(places[i] * (1 + depth * size / nearest), depth) * size; // What is near seems farther apart.
        }
    }

    static void FormLine(Span<CrowdMember> winners, Vector2 eye, float gap)
    {
        var (first, middle) = (winners[0], winners.Length / 2);
        var others = winners[1..];
        ChooseRows(others);
        others.Sort((one, other) => Seen(one, eye).CompareTo(Seen(other, eye)));
        others[..middle].CopyTo(winners);
        (winners[middle], winners[middle].Home.Y) = (first, Foremost);
        var apart = Apart(winners.Length);
        var (place, away, before) = (0f, apart.Y / 2 - eye.Y, 0f);
        for (var i = 0; i < winners.Length; i++)
        {
            ref var winner = ref winners[i];
            var (size, row) = (winner.Body.Stature, winner.Home.Y);
            var width = MathF.Abs(row - before) == 1 ? apart.X : apart.X * Wider;
            place += i > 0 ? width * (winners[i - 1].Body.Stature + size) / 2 : 0;
            place += i > 0 && i == middle ? gap : 0;
            winner.Home = new(place, row * apart.Y * size);
            away += winner.At.Y / winners.Length;
            before = row;
        }
        foreach (ref var winner in winners)
            winner.Home.X = (winner.Home.X - place / 2) * (1 + winner.Home.Y / away);
    }

    /// <summary>How far to the right somebody is seen.</summary>
    static float Seen(CrowdMember winner, Vector2 eye) => (winner.At.X - eye.X) / (winner.At.Y - eye.Y);

    /// <summary>Sends those to the front, as a depth below 0, who hide least of the others: the small, and those who raise no long weapon.</summary>
    static void ChooseRows(Span<CrowdMember> winners)
    {
        for (var i = 0; i < winners.Length; i++)
        {
            var lower = 0;
            for (var j = 0; j < winners.Length; j++)
                if (Top(winners[j]).CompareTo(Top(winners[i])) is var order && (order < 0 || order == 0 && j < i))
                    lower++;
            winners[i].Home.Y = lower < winners.Length / 2 ? -1 : 0;
        }
    }

    static float Top(CrowdMember winner)
    {
        const float weapon = .5f;
        var isArmed = winner.Body.MainRenderer is Figure { Look.Hold: "blade" or "pole" or "heavy" or "up" };
        return winner.Body.Stature * (isArmed ? 1 + weapon : 1);
    }
}
