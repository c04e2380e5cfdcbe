namespace Game;

/// <summary>
/// Lets everybody who is on his way, or whom a blow has thrown from his place, pass beside the others, so that the picture shows the heads of all. Who stands at
/// his place stays there.
/// </summary>
sealed class Sidesteps(Crowd crowd)
{
    /// <summary>How far from his place somebody begins to give way, and from where on he does so wholly.</summary>
    const float Begins = .1f, Wholly = .4f;

    /// <summary>How far he steps aside at most for a height of 1, and the share of the way that is left after a real second is e to minus the pace.</summary>
    const float Farthest = 1.3f, Pace = 20;

    /// <summary>Where the picture shows somebody's head and what is below it, as shares of the distance to the viewer.</summary>
    /// <param name="Left">How far he is from his place.</param>
    readonly record struct Seen(CharacterRenderer Body, float Left, float X, float HalfHead, float Feet, float Chin, float Top, float Depth)
    {
        /// <summary>How far apart the middles of both heads have to be, so that the nearer one leaves the other's face free.</summary>
        public float Apart(Seen other)
        {
            const float hair = .9f, much = .25f; // Locks may cross.
            var (front, back) = Depth < other.Depth ? (this, other) : (other, this);
            var hidden = (Math.Min(front.Top, back.Top) - Math.Max(front.Feet, back.Chin)) / (back.Top - back.Chin);
            return hair * (HalfHead + other.HalfHead) * Maths.Step(0, much, hidden);
        }
    }

    static readonly int head = Skeleton.Figure.Find("head");

    readonly Dictionary<CharacterRenderer, float> steps = [];
    readonly List<Seen> seen = [];

    /// <summary>Shows all where they would be, so that nothing takes another spot for that. Who has fallen stays where he lies.</summary>
    public void Undo()
    {
        foreach (var body in steps.Keys)
        {
            if (body && body.characterHealth.isAlive)
            {
                body.Sidestep = default;
                continue;
            }
            steps.Remove(body);
            if (body)
                (body.Aside, body.Sidestep) = (body.Aside + body.Sidestep, default);
        }
    }

    public void Take(List<CrowdMember> all, Camera camera, float seconds)
    {
        seen.Clear();
        foreach (var member in all)
            if (!member.Body.IsGiant)
                seen.Add(See(member, camera.Place));
        for (var i = 0; i < seen.Count; i++)
        {
            var one = seen[i];
            var last = steps.GetValueOrDefault(one.Body);
            var wanted = Maths.Step(Begins, Wholly, one.Left) is > 0 and var share ? share * WayFree(one, last) : 0;
            var step = steps[one.Body] = Maths.Blend(last, wanted, 1 - MathF.Exp(-Pace * seconds));
            one.Body.Sidestep = crowd.InWorld(new(step, 0));
            seen[i] = one with { X = one.X + step / one.Depth };
        }
    }

    /// <summary>The way to one side on which he hides the least of others and is hidden least himself. A short one is better than a long one.</summary>
    float WayFree(Seen one, float last)
    {
        const int ways = 14;
        const float price = .15f, faithful = .3f; // He doesn't change the side for a little.
        var (left, right) = crowd.RoomBeside(one.Body, one.Body.Standing);
        var (best, least) = (0f, float.PositiveInfinity);
        for (var i = -ways; i <= ways; i++)
        {
            var way = Farthest * one.Body.Stature * i / ways;
            if (i != 0 && (way < -left || way > right))
                continue;
            var cost = price * MathF.Abs(way - faithful * last);
            foreach (var other in seen)
                if (other.Body != one.Body)
                    cost += Math.Max(0, one.Apart(other) * one.Depth - MathF.Abs((other.X - one.X) * one.Depth - way));
            if (cost < least)
                (best, least) = (way, cost);
        }
        return best;
    }

    Seen See(in CrowdMember member, Place view)
    {
        const float neck = .55f;
        var body = member.Body;
        var size = body.Stature * body.Growth;
        var chin = body.MainRenderer is Figure figure ? figure.Place.ToWorld(figure.NodeAt(head).Position) : body.Standing + Vector3.Up * (neck * size);
        var at = view.DirectionToLocal(chin - view.Position);
        var feet = view.DirectionToLocal(body.Standing - view.Position);
        return new(body, (crowd.OnGround(body.Standing) - member.Home).Length, at.X / at.Z, Crowd.HalfHead(body) / at.Z, feet.Y / feet.Z, at.Y / at.Z, (at.Y + (body.Crown - neck) * size) / at.Z, feet.Z);
    }
}
