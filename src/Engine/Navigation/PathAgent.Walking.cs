namespace Engine;

/// <summary>The movement phases of a frame. Each phase runs for all agents before the next begins.</summary>
partial class PathAgent
{
    /// <summary>
    /// The look-ahead time in seconds, the height difference at which agents ignore each other, and the contact distance.
    /// </summary>
    const float Foresight = .7f, Floor = 2, Touch = .05f;

    /// <summary>A stuck agent moves less than a stride while it is patient, and then pushes others aside for some seconds.</summary>
    const float Stride = .3f, PushTime = 2;

    Vector3 mark;
    float waited, pushing;

    /// <summary>Reads the agent's position and checks that its path is still valid.</summary>
    internal void Look()
    {
        position = Place.Position;
        if (IsWalking && (side != 0 || FindsNewPath && (version != Navigation.Version || Flat(position - known).LengthSquared > 1e-6f)))
            FindPath();
    }

    /// <summary>Chooses direction and speed.</summary>
    internal void Steer(List<PathAgent> others, float seconds)
    {
        var rest = DistanceFrom(position) - StoppingDistance;
        if (IsWalking && rest < .001f)
            next = path.Corners.Count;
        if (IsWalking)
        {
            heading = Flat(path.Corners[next] - position).Normalized;
            GoRound(others);
        }
        if (!IsWalking)
        {
            speed = side = 0;
            return;
        }
        speed = Maths.MoveTowards(speed, Speed, Acceleration * seconds);
        if (Brakes)
            speed = Math.Min(speed, MathF.Sqrt(2 * Acceleration * rest));
        speed = Math.Min(speed, rest / seconds);
    }

    internal void Walk(float seconds)
    {
        var reach = speed * seconds;
        if (side != 0)
        {
            var from = position;
            position = Navigation.Move(position, heading * reach, Areas, ref piece);
            if (Flat(position - from).Length < reach / 4)
                side = -side; // There is no room on that side.
            return;
        }
        while (reach > 0 && next < path.Corners.Count)
        {
            var way = Flat(path.Corners[next] - position);
            var length = way.Length;
            var part = length > reach ? reach / length : 1;
            position = path.Jumps.Contains(next) ? Maths.Blend(position, path.Corners[next], part) : Navigation.Move(position, way * part, Areas, ref piece);
            if (part < 1)
                break;
            reach -= length;
            next++;
        }
    }

    /// <summary>Walking agents yield to standing ones, and both yield to stuck ones.</summary>
    int Yielding => !IsWalking ? 1 : pushing > 0 ? 0 : 2;

    /// <summary>The room between two agents who stand in this direction from each other.</summary>
    static float Room(PathAgent a, PathAgent b, Vector2 way) =>
        (a.Radius + b.Radius) * (1 + (way == Vector2.Zero ? 0 : MathF.Abs(Vector2.Dot(way, Navigation.Sight)) / way.Length));

    /// <summary>Separates two overlapping agents, no faster than they walk.</summary>
    internal static void KeepApart(PathAgent a, PathAgent b, float seconds)
    {
        var way = Flat(b.position - a.position);
        var room = Room(a, b, way);
        if (a.Radius <= 0 || b.Radius <= 0 || way.LengthSquared >= room * room || MathF.Abs(a.position.Y - b.position.Y) > Floor)
            return;
        var length = way.Length;
        var direction = length > 1e-4f ? way / length : Vector2.Right;
        var share = a.Yielding == b.Yielding ? .5f : a.Yielding > b.Yielding ? 1 : 0;
        a.Push(direction * -Math.Min((room - length) * share, a.Speed * seconds));
        b.Push(direction * Math.Min((room - length) * (1 - share), b.Speed * seconds));
    }

    /// <summary>Writes the new position to the object.</summary>
    internal void Settle(float seconds)
    {
        if (Flat(position - Place.Position).LengthSquared > 0)
            Place.Position = position;
        known = position;
        LosePatience(seconds);
        if (!Turns || speed <= 0)
            return;
        var forward = Place.Forward;
        var yaw = MathF.Atan2(forward.X, forward.Z) / Maths.ToRadians;
        var turn = Maths.AngleBetween(yaw, MathF.Atan2(heading.X, heading.Y) / Maths.ToRadians);
        if (MathF.Abs(turn) > .01f)
            Place.Rotation = Quaternion.FromAngles(0, yaw + Math.Clamp(turn, -TurnSpeed * seconds, TurnSpeed * seconds), 0);
    }

    void LosePatience(float seconds)
    {
        pushing -= seconds;
        if (!IsWalking || Flat(position - mark).LengthSquared > Stride * Stride)
            (mark, waited) = (position, 0);
        else if ((waited += seconds) > Patience)
            (waited, pushing) = (0, PushTime);
    }

    /// <summary>Steers around the nearest agent in the way.</summary>
    void GoRound(List<PathAgent> others)
    {
        var (nearest, inFront) = (Vector2.Zero, float.PositiveInfinity);
        var room = 0f;
        if (Radius > 0 && !path.Jumps.Contains(next))
            foreach (var other in others)
            {
                var way = Flat(other.position - position);
                var both = Room(this, other, way);
                var ahead = Vector2.Dot(way, heading);
                if (ahead <= 0 || ahead > Math.Min(inFront, Speed * Foresight + both) || MathF.Abs(LeftOf(way)) >= both || other.Radius <= 0
                    || MathF.Abs(other.position.Y - position.Y) > Floor || Vector2.Dot(heading * Speed - other.heading * other.speed, way) <= 0)
                    continue;
                // Another agent standing on the destination is no reason to swerve early.
                var taken = both - Flat(other.position - path.Corners[^1]).Length;
                if (taken > 0 && (other.IsWalking || way.Length > both + Touch))
                    continue;
                if (taken > 0 && Flat(position - path.Corners[^1]).Length < taken + Touch)
                {
                    next = path.Corners.Count; // The agent cannot get any closer.
                    return;
                }
                (nearest, inFront, room) = (way, ahead, both);
            }
        if (room == 0 || pushing > 0)
        {
            side = 0;
            return;
        }

        if (side == 0)
            side = LeftOf(nearest) > -.05f ? 1 : -1;
        var length = nearest.Length;
        var sin = Math.Min(room * 1.02f / length, 1);
        var cos = MathF.Sqrt(1 - sin * sin);
        heading = new Vector2(nearest.X * cos + nearest.Y * sin * side, nearest.Y * cos - nearest.X * sin * side) / length;
    }

    /// <summary>How far a point lies to the left of the heading.</summary>
    float LeftOf(Vector2 way) => heading.X * way.Y - heading.Y * way.X;

    void Push(Vector2 by)
    {
        var height = position.Y;
        position = Navigation.Move(position, by, Areas, ref piece);
        if (!IsWalking)
            position.Y = height; // A standing agent may be airborne.
    }
}
