namespace Engine;

/// <summary>
/// Points the hand that strikes, and its weapon, at the victim as the viewer sees him. The body may be turned back to the viewer or the victim right above in
/// the picture, and the blow would go past him. The whole swing is turned, so that it is right at the moment of the blow. Between blows, a weapon with a
/// point stays raised towards him.
/// </summary>
sealed class Aim(Figure figure)
{
    /// <summary>The share of the way to a new direction that is left after a second is e to minus this, also in a blow that all look at.</summary>
    const float Turning = 18, Striking = 40;

    /// <summary>
    /// How steeply an arm and the weapon in its hand rise in the picture at most, and at least while they wait, as sines. Any higher, they would cover the face.
    /// </summary>
    const float SteepestArm = .42f, SteepestWeapon = .9f, WaitingArm = -.3f, WaitingWeapon = .3f, SteepestWaiting = .95f;

    /// <summary>How steeply both rise while they are drawn far back for a blow, as sines. Any higher, the head would hide the weapon.</summary>
    const float DrawnArm = .3f, DrawnWeapon = .42f;

    /// <summary>How firmly arm and weapon are led in a blow that all look at, from 0 to 1, and where they point then: first far back, then at the victim.</summary>
    float led;
    Vector3 armWay, weaponWay;

    /// <summary>Leads the arm that strikes, or its weapon, in such a blow, whatever the clip does with them.</summary>
    public Quaternion Lead(int node, Quaternion rotation)
    {
        if (led == 0 || node == left.Arm)
            return rotation;
        var (own, way) = node == right.Arm ? (-Vector3.Up, armWay) : (Vector3.Forward, weaponWay);
        return Maths.Blend(Quaternion.Identity, Quaternion.Between(rotation * own, way), led) * rotation;
    }

    /// <summary>
    /// Degrees by which a weapon that doesn't strike may be turned, so that it crosses nobody beside its owner. Any farther, it would point away from his foe.
    /// </summary>
    static readonly float[] detours = [0, 20, -20, 40, -40, 65, -65, 90, -90];

    /// <summary>The one that it takes now.</summary>
    float detour;

    /// <summary>Feet and faces of those whom the weapon can reach, as the viewer sees them from its hand.</summary>
    static readonly List<(Vector2 Low, Vector2 High)> near = [];

    static readonly (int Arm, int Weapon) right = (Skeleton.Figure.Find("armR"), Skeleton.Figure.Find("wpR")), left = (Skeleton.Figure.Find("armL"), Skeleton.Figure.Find("wpL"));
    readonly Pose blow = new(Skeleton.Figure);
    readonly Quaternion[] turns = [.. Enumerable.Repeat(Quaternion.Identity, Skeleton.Figure.Count)];

    /// <summary>Whether it turns a node at all: an arm, or the weapon in the right hand.</summary>
    public static bool Turns(int node) => node == right.Arm || node == right.Weapon || node == left.Arm;

    /// <summary>What is added to the turn of a node, in the figure's space.</summary>
    public Quaternion this[int node] => turns[node];

    /// <summary>The time of the clip at which the weapon has to point at him, and whether he only waits then for his next blow or casts a skill.</summary>
    (float Time, bool Waits)? Moment => (figure.Clip, figure.ClipTime) switch
    {
        ({ Trail: var (_, to), Events: [var hit, ..] }, var now) => now < to + .1f ? (hit.Time, false) : HasPoint ? (now, true) : null,
        ({ } clip, var now) when HasPoint && (Is(clip, "skill") || Is(clip, "idle")) => (now, true),
        ({ } clip, _) when HasPoint && Is(clip, "guard") => (0, true),
        _ => null,
    };

    static bool Is(AnimationClip clip, string kind) => clip.Name.StartsWith(kind, StringComparison.Ordinal);

    bool HasPoint => figure.Look?.Hold is "blade" or "pole" or "heavy";

    /// <param name="victim">Where the middle of his body is, in the figure's space. Null for nobody.</param>
    /// <param name="up">The picture's direction, in the same space.</param>
    /// <param name="viewer">The direction to the viewer.</param>
    public void Take(Vector3? victim, Vector3 up, Vector3 viewer, float seconds)
    {
        const float clearly = .1f; // The other hand then rams a shield, or points, unless all look at the weapon.
        const float before = .3f, nearest = .8f; // The weapon passes before his body, which would hide it, but is still seen from the side.
        const float drawing = .6f; // The share of the time before a stroke in which a swing hasn't begun.
        if (figure.Held > 0 && figure.Blow == Vector3.Zero && Moment is not { Waits: false })
            return; // It stands in its blow, while its clip goes on.
        var (wasLed, leads) = (led, 0f);
        led = 0;
        var (arm, weapon, shield) = (turns[right.Arm], turns[right.Weapon], turns[left.Arm]);
        (turns[right.Arm], turns[right.Weapon], turns[left.Arm]) = (Quaternion.Identity, Quaternion.Identity, Quaternion.Identity);
        if (victim is { } at && Moment is { } moment)
        {
            figure.Recall(blow, moment.Time);
            var body = Quaternion.Inverse(figure.NodeIn(blow, 0).Rotation * Quaternion.FromAngles(0, figure.Twist, 0));
            var strikes = !moment.Waits && !(HasPoint && figure.Strikes) && (body * (HandOf(left) - HandOf(right))).Z > clearly ? left : right;
            var shoulder = figure.NodeIn(blow, strikes.Arm).Position;
            var way = Flat(at - shoulder).Normalized;
            var aside = Level(way);
            // Straight up, the arm stays on its own side of the face.
            aside = (aside.Length < .2f ? Level(Flat(shoulder with { Y = 0 })) : aside).Normalized;
            turns[strikes.Arm] = Quaternion.Between((HandOf(strikes) - shoulder).Normalized, Rising(way, moment.Waits ? WaitingArm : -1, SteepestArm));
            // Drawn back, a point stays at him, too: behind a shield that rams, and before a swing begins.
            var isDrawn = HasPoint && !moment.Waits && (strikes == left || figure.ClipTime < figure.Clip!.Trail!.Value.From * drawing);
            if (isDrawn)
                figure.Recall(blow, figure.ClipTime);
            if (strikes == right || isDrawn)
            {
                var waits = moment.Waits || isDrawn;
                var (hand, held) = figure.NodeIn(blow, right.Weapon);
                if (figure.Leads > 0)
                    hand = figure.NodeAt(right.Weapon).Position / figure.Look!.Height; // Its body is on its way, and elsewhere than its clip says.
                var points = waits ? Rising(way, WaitingWeapon, SteepestWaiting) : Rising(Flat(at - hand).Normalized, -1, SteepestWeapon);
                if (waits)
                    points = PastOthers(hand, points, aside, up);
                else
                    points = (points + viewer * Math.Clamp(Vector3.Dot(at - hand, viewer) / Flat(at - hand).Length + before, before, nearest)).Normalized;
                turns[right.Weapon] = Quaternion.Between(held * Vector3.Forward, points);
                if (strikes == right && figure.Leads > 0)
                    (leads, armWay, weaponWay) = (figure.Leads, Drawn(Rising(way, -1, SteepestArm), DrawnArm), figure.Look!.Hold == "pole" ? points : Drawn(points, DrawnWeapon));
            }

            Vector3 Drawn(Vector3 to, float rise) =>
                Maths.Blend(Quaternion.Identity, Quaternion.Between(to, up * rise - aside * MathF.Sqrt(1 - rise * rise)), figure.Drawn) * to;

            Vector3 Rising(Vector3 to, float least, float most)
            {
                var rise = Math.Clamp(Vector3.Dot(to, up), least, most);
                return aside * MathF.Sqrt(1 - rise * rise) + up * rise;
            }
        }
        else if (HasPoint && figure.Clip is { } && !figure.Performs)
        {
            const float seen = .4f;
            figure.Recall(blow, figure.ClipTime);
            var (hand, held) = figure.NodeIn(blow, right.Weapon);
            var points = Flat(held * Vector3.Forward);
            if (points.Length > seen)
            {
                var rise = Vector3.Dot(points.Normalized, up);
                turns[right.Weapon] = Quaternion.Between(points, PastOthers(hand, Level(points).Normalized * MathF.Sqrt(1 - rise * rise) + up * rise, Vector3.Cross(viewer, up), up));
            }
        }
        var share = 1 - MathF.Exp(-(figure.Strikes ? Striking : Turning) * seconds);
        led = MathF.Min(leads, Maths.Blend(wasLed, 1, share));
        turns[right.Arm] = Maths.Blend(arm, turns[right.Arm], share);
        turns[right.Weapon] = Maths.Blend(weapon, turns[right.Weapon], share);
        turns[left.Arm] = Maths.Blend(shield, turns[left.Arm], share);

        Vector3 HandOf((int Arm, int Weapon) side) => figure.NodeIn(blow, side.Weapon).Position;
        Vector3 Level(Vector3 way) => way - up * Vector3.Dot(way, up);
        Vector3 Flat(Vector3 way) => way - viewer * Vector3.Dot(way, viewer);
    }

    /// <summary>The direction nearest to this one in which the weapon crosses neither bodies nor faces beside it in the picture.</summary>
    Vector3 PastOthers(Vector3 hand, Vector3 points, Vector3 aside, Vector3 up)
    {
        const float degree = .006f, loyalty = .3f, other = 3, lowered = 2; // Who waits keeps his weapon up.
        var length = figure.Look!.Hold == "pole" ? 1.3f : .85f;
        near.Clear();
        foreach (var one in figure.Beside)
        {
            var (feet, face) = one.SpanIn(figure);
            var (low, high) = (Seen(feet - hand), Seen(face - hand));
            if (FromTrunk(default, low, high) < length + Head)
                near.Add((low, high));
        }
        if (near.Count == 0)
        {
            detour = 0;
            return points;
        }
        var (best, least) = (points, float.PositiveInfinity);
        var chosen = detour;
        foreach (var degrees in detours)
        {
            var (sin, cos) = MathF.SinCos(degrees * Maths.ToRadians);
            var (level, rise) = (Vector3.Dot(points, aside), Vector3.Dot(points, up));
            var way = aside * (level * cos - rise * sin) + up * (rise * cos + level * sin);
            var cost = MathF.Abs(degrees) * degree - (degrees == detour ? loyalty : 0) + lowered * MathF.Max(0, -Vector3.Dot(way, up));
            foreach (var (low, high) in near)
                if (cost < least)
                    cost += other * Crossed(low, high, Seen(way) * length);
            if (cost < least)
                (best, least, chosen) = (way, cost, degrees);
        }
        detour = chosen;
        return best;

        Vector2 Seen(Vector3 way) => new(Vector3.Dot(way, aside), Vector3.Dot(way, up));
    }

    /// <summary>The room round the middle of another's face and round his trunk that a weapon leaves.</summary>
    const float Head = .36f, Trunk = .24f;

    /// <summary>How deep a weapon cuts into another as the viewer sees both, from 0 to 1.</summary>
    static float Crossed(Vector2 feet, Vector2 face, Vector2 weapon)
    {
        var deepest = 0f;
        for (var part = .4f; part < 1.1f; part += .3f)
        {
            var at = weapon * part;
            deepest = Math.Max(deepest, Math.Max(1 - (at - face).Length / Head, 1 - FromTrunk(at, feet, face) / Trunk));
        }
        return deepest;
    }

    static float FromTrunk(Vector2 at, Vector2 feet, Vector2 face)
    {
        var trunk = face - feet;
        return (at - feet - trunk * Maths.Clamp01(Vector2.Dot(at - feet, trunk) / (trunk.LengthSquared + .001f))).Length;
    }
}
