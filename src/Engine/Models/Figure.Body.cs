namespace Engine;

/// <summary>How its nodes are placed: its clip, the blows that throw it, and all that keeps its face readable and its weapon at the foe.</summary>
public partial class Figure
{
    /// <summary>What the limbs do while a blow throws the body, in each way of <see cref="Acting.Reeling"/>.</summary>
    static readonly Pose[] reeling = [.. ((string[])["back", "double", "spin", "stagger"]).Select(static way => PoseOf("struck", way))];

    /// <summary>How it is bent round a blow that has just met it, and how it catches itself after that has thrown it.</summary>
    static readonly Pose met = PoseOf("struck", "met"), caught = PoseOf("struck", "caught");

    static readonly bool[] arms = Marked("armR", "armL"), limbs = Marked("armR", "armL", "foreR", "foreL", "cuffR", "cuffL"), cuffs = Marked("cuffR", "cuffL");

    /// <summary>What is stretched and squashed between head and ground.</summary>
    static readonly bool[] trunk = Marked("root", "hips", "chest", "hem", "legR", "legL", "shinR", "shinL");

    /// <summary>How far its arms are stretched by a swing of its own, and by a blow that throws it, from 0 to 1, and by which share of their length at most.</summary>
    float reaching, flying;
    const float Longer = .6f;

    /// <summary>How far its feet have stepped ahead under the bent body.</summary>
    Vector3 step;

    /// <summary>Stretches the arms while they draw back and strike, or one would hardly see them beside the head.</summary>
    void Reach()
    {
        const float begins = .4f, strikes = .16f, ends = .34f, performing = .7f;
        reaching = Performs ? performing
            : (Pose.Clip, Pose.Time) is ({ Events: [var hit, ..] }, var now) ? Maths.Step(0, hit.Time * begins, now) * Maths.Step(hit.Time + ends, hit.Time + strikes, now) : 0;
    }

    /// <summary>How far a waist turns the chest back to the viewer, or he would see a face over a back. Who passes his opposite changes the side there.</summary>
    /// <param name="away">How many degrees the hips look past the viewer.</param>
    static float TwistOf(float away)
    {
        const float free = 84, most = 38;
        return -MathF.CopySign(Math.Clamp(MathF.Min(MathF.Abs(away) - free, 180 - MathF.Abs(away)), 0, most), away);
    }

    /// <summary>Turns the chest back to the viewer. No swing turns it on until one sees the back.</summary>
    void TurnChest(Pose pose) => pose.Angles[chest].Y = Twist + ChestTurn(pose);

    float ChestTurn(Pose pose)
    {
        const float farthest = 88;
        return Math.Clamp(pose.Angles[chest].Y, -MathF.Max(0, farthest + past), MathF.Max(0, farthest - past));
    }

    void Step(Pose pose)
    {
        const float bending = .2f;
        if (acting.IsFirm)
        {
            var offset = pose.Offsets[0];
            pose.Offsets[0] = offset with { Y = MathF.Min(offset.Y, 0), Z = MathF.Min(offset.Z, 0) };
            pose.Angles[0].X *= pose.Angles[0].X > 0 ? bending : 1;
        }
        pose.Offsets[0] += lean * PerDegree + readiness.Shift;
        pose.Angles[0] += new Vector3(lean.Z, 0, -lean.X) + readiness.Lean;
    }

    /// <summary>Samples the pose in which the body was seen at another time of its clip.</summary>
    internal void Recall(Pose pose, float time)
    {
        pose.Sample(Pose.Clip!, time);
        Step(pose);
        pose.Angles[0].Y += faces[0];
        TurnChest(pose);
    }

    /// <summary>Where a node is in a pose, within the figure's object.</summary>
    internal (Vector3 Position, Quaternion Rotation) NodeIn(Pose pose, int node)
    {
        var whole = Ahead(pose.Angles[0]);
        return NodeIn(pose, node, whole, new(whole, acting.Falls));
    }

    (Vector3 Position, Quaternion Rotation) NodeIn(Pose pose, int node, Quaternion whole, in Spine spine)
    {
        var (rests, carrier) = (Build.Rests, pose.Skeleton.Parents[node]);
        if (carrier < 0)
            return (rests[node] + pose.Offsets[node] + StepUnder(whole, spine) - new Vector3(0, legs.Sunk), spine[node] * whole);
        var (position, rotation) = NodeIn(pose, carrier, whole, spine);
        return (position + rotation * Vector3.Scale(SizeOf(carrier), rests[node] - rests[carrier] + pose.Offsets[node]),
            Turned(node, rotation, pose.Angles[node], spine));
    }

    /// <summary>
    /// How far the feet step ahead under a body that bends over them, so that its chest comes as far forwards as if it leaned from the ground.
    /// </summary>
    Vector3 StepUnder(Quaternion whole, in Spine spine)
    {
        var rests = Build.Rests;
        var foot = spine[0] * whole;
        var way = whole * rests[chest] - foot * rests[hips] - spine[hips] * foot * (rests[chest] - rests[hips]);
        return new(0, 0, MathF.Max(way.Z, 0));
    }

    /// <summary>The whole body bends towards its foe, also where it is turned back to the viewer.</summary>
    static Quaternion Ahead(Vector3 angles) =>
        Quaternion.FromAngles(MathF.Max(angles.X, 0), 0, 0) * Quaternion.FromAngles(MathF.Min(angles.X, 0), angles.Y, angles.Z);

    /// <summary>How a node is turned on its carrier. Most nodes hang straight on it, and neither bend nor aim.</summary>
    Quaternion Turned(int node, Quaternion carrier, Vector3 angles, in Spine spine)
    {
        var rotation = angles == Vector3.Zero ? carrier : carrier * Quaternion.FromAngles(angles);
        if (Spine.Bends(node))
            rotation = spine[node] * rotation;
        return Aim.Turns(node) ? aim[node] * Aimed(node, rotation) : rotation;
    }

    /// <summary>A raised arm strikes where the foe is, although the body is turned back to the viewer. A hanging one goes with the body.</summary>
    Quaternion Aimed(int node, Quaternion rotation)
    {
        var turned = faces[0] + Twist;
        if (turned == 0 || !arms[node])
            return rotation;
        // Straight away from the viewer, the weapon would vanish behind the head.
        const float seen = 47;
        var (down, back) = ((rotation * Vector3.Up).Y, MathF.Abs(turned));
        back = MathF.Max(0, back - 2 * MathF.Max(0, back - seen)) * (1 - performs);
        return Quaternion.Around(Vector3.Up, -MathF.CopySign(back, turned) * (1 - down * down)) * rotation;
    }

    void PlaceBody(float seconds)
    {
        // In parts of the figure's height, and in degrees.
        const float far = .42f, high = .1f, bent = 46, limp = 1.6f, flailing = .7f, waist = .54f;
        var (crushed, crouches) = (acting.Crushed, acting.Crouches);
        var force = acting.Bent.Length;
        var blow = force > 0 ? Quaternion.Inverse(Place.Rotation) * acting.Bent : Vector3.Zero;
        var thrown = blow * far + new Vector3(0, high * force, 0) + met.Offsets[0] * crushed;
        force = MathF.Min(force * limp, 1);
        flying = MathF.Max(force, crouches) * flailing;
        var (parents, rests) = (shown.Skeleton.Parents, Build.Rests);
        var (up, viewer) = (Vector3.Up, Vector3.Zero);
        if (FacesViewer && Camera.Main is var camera && camera)
        {
            var own = Quaternion.Inverse(Place.Rotation);
            var (above, towards) = (camera.Place.Up, -camera.Place.Forward);
            // Who performs is seen from his own height.
            up = own * Maths.Blend(above, Vector3.Up, performs).Normalized;
            viewer = own * Maths.Blend(towards, towards with { Y = 0 }, performs).Normalized;
            var turning = seconds > 0 ? MathF.Max(seconds, Time.RealDelta) : 0; // All look at a great skill at once, also while time almost stands still.
            var middle = Place.ToWorld((positions[head] + ToFace) * Height);
            regard.Turn(acting.Watched is var watched && watched && !Performs ? own * (watched.Position - middle) : null, Quaternion.FromAngles(0, faces[0] + Twist, 0) * Vector3.Forward,
                up, own * (camera.Place.Position - middle), turning);
            aim.Take(acting.Target is var foe && foe ? Place.ToLocal(foe.Place.ToWorld(new(0, waist * foe.Height, 0))) / Height : null, up, viewer, turning);
        }
        // Who flies towards the viewer stays upright, or nothing but his crown would be seen.
        var ahead = (up with { Y = 0 }).Normalized;
        var bending = Upright(blow);
        var bend = Quaternion.Around(Vector3.Cross(Vector3.Up, bending), bent * bending.Length);
        var jerk = Jerked(bending);
        var struck = reeling[acting.Reeling % reeling.Length];
        var spine = default(Spine);
        for (var i = 0; i < parents.Length; i++)
        {
            var (angles, carrier) = (shown.Angles[i], parents[i]);
            // Body and head may be turned back to the viewer, and stay so.
            var turned = new Vector3(0, carrier < 0 || i == head ? angles.Y : i == chest ? Twist : 0, 0);
            if (force > 0 && struck.Angles[i] != Vector3.Zero)
                angles = Maths.Blend(angles, struck.Angles[i] + turned, force);
            if (crushed > 0 && met.Angles[i] != Vector3.Zero)
                angles = Maths.Blend(angles, met.Angles[i] + turned, crushed);
            if (crouches > 0 && caught.Angles[i] != Vector3.Zero)
                angles = Maths.Blend(angles, caught.Angles[i] + turned, crouches);
            if (carrier < 0)
            {
                var stroke = Ahead(angles);
                var whole = bend * stroke;
                (spine, step) = (new(whole, acting.Falls), StepUnder(stroke, new(stroke, acting.Falls)));
                (positions[i], rotations[i]) = (rests[i] + shown.Offsets[i] + thrown + step, spine[i] * whole);
            }
            else
                (positions[i], rotations[i]) = (positions[carrier] + rotations[carrier] * Vector3.Scale(SizeOf(carrier), rests[i] - rests[carrier] + shown.Offsets[i]),
                    Turned(i, rotations[carrier], angles, spine));
            if (cuffs[i])
                positions[i] += rotations[carrier] * new Vector3(0, FallBack(rotations[carrier]));
            else if (FacesViewer && (i == head || i == halo))
            {
                var risen = Rise(rotations[carrier], rotations[i], up) * rotations[i];
                rotations[i] = jerk * regard.Apply(ShowEyes(risen, up, viewer) * risen, Uprightness(rotations[carrier]));
            }
            else if (i == hair)
                rotations[i] = Behind(rotations[carrier], rotations[chest], rotations[i]);
        }
        Vector3? left = FacesViewer ? Vector3.Cross(Vector3.Up, viewer).Normalized : null;
        if (FacesViewer && !acting.Falls)
            Arms.KeepOutside(positions, rotations);
        legs.Stand(this, Height, positions, rotations, SizeOf(hips), acting.Falls, acting.IsInAir, left, seconds);

        Vector3 Upright(Vector3 way) => way - ahead * MathF.Min(0, Vector3.Dot(way, ahead));
    }

    /// <summary>How a blow tosses a head aside or back.</summary>
    static Quaternion Jerked(Vector3 way)
    {
        const float most = 38;
        return Quaternion.Around(Vector3.Cross(Vector3.Up, way), most * MathF.Min(way.Length, 1));
    }

    /// <summary>How far a sleeve slides from the hand to the elbow, the more the higher the hand is raised.</summary>
    static float FallBack(Quaternion forearm)
    {
        const float farthest = .085f, lowest = -.4f, highest = .5f;
        return farthest * Maths.Step(lowest, highest, -(forearm * Vector3.Up).Y);
    }

    /// <summary>Lets hair fall freely behind the neck and the back, but not through them, or it would hang under the chin like a beard.</summary>
    static Quaternion Behind(Quaternion head, Quaternion body, Quaternion hair)
    {
        var toHead = Quaternion.Inverse(head);
        var up = toHead * (hair * Vector3.Up);
        var least = MathF.Max(0, (toHead * (body * Vector3.Up)).Z);
        return up.Z >= least ? hair : head * Quaternion.Between(up, up with { Z = least }) * toHead * hair;
    }

    /// <summary>
    /// Keeps a face readable, however the body leans and however steeply the viewer looks down: its crown points up in the picture, but for a
    /// rest that lets it nod. On who has fallen, it lies too, but whom a blow or a lunge bends just as far keeps his face up.
    /// </summary>
    Quaternion Rise(Quaternion body, Quaternion node, Vector3 up)
    {
        const float share = .75f;
        return Maths.Blend(Quaternion.Identity, Quaternion.Between(node * Vector3.Up, up), share * Uprightness(body));
    }

    /// <summary>0 for who has fallen.</summary>
    float Uprightness(Quaternion body)
    {
        const float steepest = -.7f;
        return Maths.Clamp01(5 * ((body * Vector3.Up).Y - (acting.Falls ? 0 : steepest)));
    }

    /// <summary>
    /// Turns a face back towards the viewer until both its eyes are seen, whatever a swing does with the body. Straight from the side it would look flat.
    /// Only who looks straight away from the viewer shows the back of his head, so that he doesn't jerk it from one shoulder to the other.
    /// </summary>
    static Quaternion ShowEyes(Quaternion head, Vector3 up, Vector3 viewer)
    {
        const float seen = 41, most = 3; // Degrees to the viewer, and how many for each one that is left to his opposite.
        var ahead = head * Vector3.Forward;
        var (toViewer, aside) = (Vector3.Dot(ahead, viewer), Vector3.Dot(ahead, Vector3.Cross(up, viewer)));
        var angle = MathF.Atan2(aside, toViewer) / Maths.ToRadians;
        var back = MathF.Min(MathF.Abs(angle) - seen, most * (180 - MathF.Abs(angle)));
        return back > 0 ? Quaternion.Around(up, -MathF.CopySign(back, angle)) : Quaternion.Identity;
    }

    Vector3 SizeOf(int node) => acting.Falls ? Vector3.One : trunk[node] ? elastic.Size : limbs[node] ? new(1, 1 + Longer * MathF.Max(reaching, flying), 1) : Vector3.One;

    /// <summary>Tells for each node of the skeleton whether it is one of these.</summary>
    static bool[] Marked(params string[] nodes)
    {
        var marked = new bool[Skeleton.Figure.Count];
        foreach (var node in nodes)
            marked[Skeleton.Figure.Find(node)] = true;
        return marked;
    }

    static Pose PoseOf(string name, string way)
    {
        var pose = new Pose(Skeleton.Figure);
        if (AnimationClip.Find(name, way) is { } clip)
            pose.Sample(clip, 0);
        return pose;
    }
}
