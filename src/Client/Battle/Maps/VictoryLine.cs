namespace Game;

/// <summary>Lets winners come together for the last picture of a fight. Every other one stands before his neighbours, so that all faces are seen.</summary>
static class VictoryLine
{
    /// <summary>The way from one to the next from side to side, and how far the front row stands before the other, for fighters of size 1.</summary>
    static Vector2 Apart(int count) => App.Television ? new(1.05f, .6f) : new(count > 3 ? .72f : 1, 1.4f);

    /// <param name="eye">The viewer's place, from side to side and in depth.</param>
    public static void Form(Span<CrowdMember> winners, Vector2 eye)
    {
        winners.Sort((one, other) => Seen(one).CompareTo(Seen(other))); // Nobody is seen passing another.
        var apart = Apart(winners.Length);
        var (place, astray) = (0f, Vector2.Zero);
        for (var i = 0; i < winners.Length; i++)
        {
            ref var winner = ref winners[i];
            var size = winner.Body.Stature;
            place += i > 0 ? apart.X * (winners[i - 1].Body.Stature + size) / 2 : 0;
            winner.Home = new(place, i % 2 == 1 ? -apart.Y * size : 0);
            astray += (winner.Home - winner.At) / winners.Length;
        }
        foreach (ref var winner in winners)
            winner.Home -= astray;

        float Seen(CrowdMember winner) => (winner.At.X - eye.X) / (winner.At.Y - eye.Y);
    }
}
