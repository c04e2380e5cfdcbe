namespace Game;

/// <summary>
/// Shows the world boss in the middle of the picture with nobody before him, however the view swings: the own heroes stand in two wings, and
/// those of other players behind them at the picture's edges. All places count from the point at which the view looks, from side to side and
/// in depth.
/// </summary>
public class BossCourt : Formation
{
    public Vector2 Boss;
    public List<Vector2> Heroes = [], Guests = [];

    /// <summary>Who has each place, until he is gone.</summary>
    CharacterRenderer?[] heroes = [], guests = [];

    /// <summary>The pace below which somebody rests.</summary>
    const float Resting = .1f;

    protected override void OnStarted() => (heroes, guests) = (new CharacterRenderer?[Heroes.Count], new CharacterRenderer?[Guests.Count]);

    internal override void Arrange(Span<CrowdMember> all)
    {
        var (target, right) = (WorldBossRoadLine.Ins.CameraTarget.Position, Place.Right);
        var middle = new Vector2(Vector3.Dot(target, right), Vector3.Dot(target, Vector3.Cross(right, Vector3.Up)));
        Leave(heroes, all);
        Leave(guests, all);
        foreach (ref var member in all)
            if (member.Body.characterState.union != GameModeFakeWorldBoss.BossSide)
            {
                var isGuest = member.Body.characterState.union == CharacterUnion.Union_4;
                var (places, takers) = isGuest ? (Guests, guests) : (Heroes, heroes);
                if (Take(places, takers, member.Body, member.Spot - middle) is var place and >= 0)
                    member.Home = middle + places[place] + (isGuest ? default : Step(place));
            }
            else if (member.Body.Object.Get<FakeWorldBoss>())
                member.Home = middle + Boss;
            else if (member.Body.characterControl.agent.Velocity.Length < Resting)
                member.Home.X = middle.X + Gap(member.Spot.X - middle.X);
    }

    /// <summary>The middle between two heroes' places, past which a servant of the boss is seen while he rests.</summary>
    float Gap(float aside)
    {
        var best = float.PositiveInfinity;
        for (var i = 1; i < Heroes.Count; i++)
            if ((Heroes[i - 1].X + Heroes[i].X) / 2 is var gap && MathF.Abs(gap - aside) < MathF.Abs(best - aside))
                best = gap;
        return best;
    }

    static void Leave(CharacterRenderer?[] takers, Span<CrowdMember> all)
    {
        for (var i = 0; i < takers.Length; i++)
        {
            var stays = false;
            foreach (var member in all)
                stays |= ReferenceEquals(member.Body, takers[i]);
            if (!stays)
                takers[i] = null;
        }
    }

    /// <summary>Returns the fighter's place, which is the free one nearest to his spot if he has none yet, or -1 when all are taken.</summary>
    static int Take(List<Vector2> places, CharacterRenderer?[] takers, CharacterRenderer body, Vector2 spot)
    {
        var best = Array.IndexOf(takers, body);
        if (best >= 0)
            return best;
        for (var i = 0; i < takers.Length; i++)
            if (takers[i] == null && (best < 0 || (places[i] - spot).LengthSquared < (places[best] - spot).LengthSquared))
                best = i;
        if (best >= 0)
            takers[best] = body;
        return best;
    }

    /// <summary>Heroes press in on the boss and fall back, each in his own time.</summary>
    static Vector2 Step(int place)
    {
        const float seconds = 9, aside = .05f, ahead = .3f;
        var (sin, cos) = MathF.SinCos(((float)(Time.Now / seconds % 1) + place * .38f) * MathF.Tau);
        return new(aside * cos, ahead * sin);
    }
}
