namespace Game;

/// <summary>Lets winners come together for the last picture of a fight. Every other one stands before his neighbours, so that all faces are seen.</summary>
static class VictoryLine
{
    /// <summary>The way from one to the next from side to side, and how far the front row stands before the other, for fighters of size 1.</summary>
    static Vector2 Apart(int count) => App.Television ? new(1.05f, .6f) : new(count > 3 ? .72f : 1, 1.4f);

    /// <param name="eye">The viewer's place, from side to side and in depth.</param>
    public static void Form(Span<CrowdMember> winners, Vector2 eye)
    {
        ChooseRows(winners);
        winners.Sort((one, other) => Seen(one).CompareTo(Seen(other))); // In his row, nobody is seen passing another.
        var (back, front) = (0, 1);
        foreach (ref var winner in winners)
        {
            ref var next = ref (winner.Home.Y < 0 ? ref front : ref back);
            winner.Home.X = next;
            next += 2;
        }
        winners.Sort(static (one, other) => one.Home.X.CompareTo(other.Home.X));

        var apart = Apart(winners.Length);
        var (place, away, astray) = (0f, apart.Y / 2 - eye.Y, Vector2.Zero);
        for (var i = 0; i < winners.Length; i++)
        {
            ref var winner = ref winners[i];
            var size = winner.Body.Stature;
            place += i > 0 ? apart.X * (winners[i - 1].Body.Stature + size) / 2 : 0;
            winner.Home = new(place, i % 2 == 1 ? -apart.Y * size : 0);
            away += winner.At.Y / winners.Length;
        }
        foreach (ref var winner in winners)
        {
            winner.Home.X = (winner.Home.X - place / 2) * (1 + winner.Home.Y / away); // What is near seems farther apart.
            astray += (winner.Home - winner.At) / winners.Length;
        }
        foreach (ref var winner in winners)
            winner.Home -= astray;

        float Seen(CrowdMember winner) => (winner.At.X - eye.X) / (winner.At.Y - eye.Y);
    }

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

        static float Top(CrowdMember winner)
        {
            const float weapon = .5f;
            var isArmed = winner.Body.MainRenderer is Figure { Look.Hold: "blade" or "pole" or "heavy" or "up" };
            return winner.Body.Stature * (isArmed ? 1 + weapon : 1);
        }
    }
}
