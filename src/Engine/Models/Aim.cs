namespace Engine;

/// <summary>
/// Points the hand that strikes, and its weapon, at the victim as the viewer sees him. The body may be turned back to the viewer or the victim right above in
/// the picture, and the blow would go past him. The whole swing is turned, so that it is right at the moment of the blow. Between blows, a weapon with a
/// point stays raised towards him.
/// </summary>
sealed class Aim(Figure figure)
{
    /// <summary>The share of the way to a new direction that is left after a second is e to minus this.</summary>
    const float Turning = 18;

    /// <summary>
    /// How steeply an arm and the weapon in its hand rise in the picture at most, and at least while they wait, as sines. Any higher, they would cover the face.
    /// </summary>
    const float SteepestArm = .42f, SteepestWeapon = .9f, WaitingArm = -.3f, WaitingWeapon = .3f, SteepestWaiting = .95f;

    static readonly (int Arm, int Weapon) right = (Skeleton.Figure.Find("armR"), Skeleton.Figure.Find("wpR")), left = (Skeleton.Figure.Find("armL"), Skeleton.Figure.Find("wpL"));
    readonly Pose blow = new(Skeleton.Figure);
    readonly Quaternion[] turns = [.. Enumerable.Repeat(Quaternion.Identity, Skeleton.Figure.Count)];

    /// <summary>Whether it turns a node at all: an arm, or the weapon in the right hand.</summary>
    public static bool Turns(int node) => node == right.Arm || node == right.Weapon || node == left.Arm;

    /// <summary>What is added to the turn of a node, in the figure's space.</summary>
    public Quaternion this[int node] => turns[node];

    /// <summary>The time of the clip at which the weapon has to point at him, and whether he only waits then for his next blow or casts a skill.</summary>
    (float Time, bool Waits)? Moment => (figure.Pose.Clip, figure.Pose.Time) switch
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
        const float clearly = .1f; // The other hand then rams a shield, or points.
        const float before = .3f, nearest = .8f; // The weapon passes before his body, which would hide it, but is still seen from the side.
        const float drawing = .6f; // The share of the time before a stroke in which a swing hasn't begun.
        var (arm, weapon, shield) = (turns[right.Arm], turns[right.Weapon], turns[left.Arm]);
        (turns[right.Arm], turns[right.Weapon], turns[left.Arm]) = (Quaternion.Identity, Quaternion.Identity, Quaternion.Identity);
        if (victim is { } at && Moment is { } moment)
        {
            figure.Recall(blow, moment.Time);
            var body = Quaternion.Inverse(figure.NodeIn(blow, 0).Rotation * Quaternion.FromAngles(0, figure.Twist, 0));
            var strikes = !moment.Waits && (body * (HandOf(left) - HandOf(right))).Z > clearly ? left : right;
            var shoulder = figure.NodeIn(blow, strikes.Arm).Position;
            var way = Flat(at - shoulder).Normalized;
            var aside = Level(way);
            // Straight up, the arm stays on its own side of the face.
            aside = (aside.Length < .2f ? Level(Flat(shoulder with { Y = 0 })) : aside).Normalized;
            turns[strikes.Arm] = Quaternion.Between((HandOf(strikes) - shoulder).Normalized, Rising(way, moment.Waits ? WaitingArm : -1, SteepestArm));
            // Drawn back, a point stays at him, too: behind a shield that rams, and before a swing begins.
            var isDrawn = HasPoint && !moment.Waits && (strikes == left || figure.Pose.Time < figure.Pose.Clip!.Trail!.Value.From * drawing);
            if (isDrawn)
                figure.Recall(blow, figure.Pose.Time);
            if (strikes == right || isDrawn)
            {
                var waits = moment.Waits || isDrawn;
                var (hand, held) = figure.NodeIn(blow, right.Weapon);
                var points = waits ? Rising(way, WaitingWeapon, SteepestWaiting) : Rising(Flat(at - hand).Normalized, -1, SteepestWeapon);
                if (!waits)
                    points = (points + viewer * Math.Clamp(Vector3.Dot(at - hand, viewer) / Flat(at - hand).Length + before, before, nearest)).Normalized;
                turns[right.Weapon] = Quaternion.Between(held * Vector3.Forward, points);
            }

            Vector3 Rising(Vector3 to, float least, float most)
            {
                var rise = Math.Clamp(Vector3.Dot(to, up), least, most);
                return aside * MathF.Sqrt(1 - rise * rise) + up * rise;
            }
        }
        var share = 1 - MathF.Exp(-Turning * seconds);
        turns[right.Arm] = Maths.Blend(arm, turns[right.Arm], share);
        turns[right.Weapon] = Maths.Blend(weapon, turns[right.Weapon], share);
        turns[left.Arm] = Maths.Blend(shield, turns[left.Arm], share);

        Vector3 HandOf((int Arm, int Weapon) side) => figure.NodeIn(blow, side.Weapon).Position;
        Vector3 Level(Vector3 way) => way - up * Vector3.Dot(way, up);
        Vector3 Flat(Vector3 way) => way - viewer * Vector3.Dot(way, viewer);
    }
}
