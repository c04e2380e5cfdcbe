namespace Engine;

/// <summary>
/// Stands a body on its feet: hips and knees give way until both feet are on the ground. A fighter's foot stays where it was put down while the body moves
/// above it, and steps after it when it is left too far behind. In the air one knee is drawn up. Skirts hang over both legs.
/// </summary>
sealed class Legs
{
    // Lengths are parts of the figure's height, as in its skeleton.
    const float Reach = .40f, SkirtHem = .2f;

    static readonly int hips = Skeleton.Figure.Find("hips"), hem = Skeleton.Figure.Find("hem");
    static readonly Vector3[] rests = Skeleton.Figure.Rests;
    static readonly float ankle = rests[Skeleton.Figure.Find("footR")].Y;

    readonly Leg[] legs = [new("R"), new("L")];

    /// <summary>How far the legs leap because the whole figure is in the air.</summary>
    float leaping;

    /// <summary>How far the hips have sunk below where the pose has them.</summary>
    public float Sunk { get; private set; }

    /// <param name="figure">Whose legs they are.</param>
    /// <param name="height">How tall the figure is.</param>
    /// <param name="size">How its trunk is stretched.</param>
    /// <param name="isInAir">Whether the whole figure is off the ground, so that its feet have nothing to stand on.</param>
    /// <param name="across">For who fights, the direction in which the viewer sees his stance, within the figure.</param>
    public void Stand(Figure figure, float height, Vector3[] positions, Quaternion[] rotations, Vector3 size, bool isStiff, bool isInAir, Vector3? across, float seconds)
    {
        if (figure.Look is { HasLegs: false })
        {
            Sunk = 0;
            foreach (var leg in legs)
                leg.Drape(positions, rotations, size, 0);
            return;
        }
        var isFighter = across.HasValue;
        const float taller = .09f, follows = .6f, drawing = .08f;
        // A fighter's feet leave the ground only for a leap that one sees as such. Below that his knees stretch.
        var (low, high, leaps) = isFighter ? (.13f, .25f, .34f) : (.03f, .15f, .42f);
        leaping = Maths.MoveTowards(leaping, isInAir ? 1 : 0, seconds > 0 ? seconds / drawing : 1);
        var upright = isStiff ? 0 : Maths.Step(.45f, .75f, (rotations[hips] * Vector3.Up).Y);
        var firm = upright * (1 - Maths.Step(low, high, positions[0].Y)) * (1 - leaping);
        var leap = upright * MathF.Max(leaping, Maths.Step(high / 2, leaps, positions[0].Y));
        foreach (var leg in legs)
        {
            leg.Follow(positions, rotations, size.Y, leap);
            leg.PutDown(positions, rotations, firm, isFighter);
        }
        var strides = MathF.Max(legs[0].Bend, legs[1].Bend);
        if (across is { } side && strides < .1f)
            Spread(side * firm);
        if (isFighter && seconds > 0 && firm > .5f && strides < .1f)
            for (var i = 0; i < legs.Length; i++)
                legs[i].Step(figure.Place, height, positions, legs[1 - i].IsStepping, seconds);
        else
            foreach (var leg in legs)
                leg.LiftOff();
        var rise = isFighter ? taller * upright : 0;
        for (var i = 0; i < positions.Length; i++)
            positions[i].Y += rise;
        var sinks = MathF.Max(legs[0].Sinks(positions, size.Y, isFighter), legs[1].Sinks(positions, size.Y, isFighter)) * firm;
        Sunk = sinks - rise;
        for (var i = 0; i < positions.Length; i++)
            positions[i].Y -= sinks;
        foreach (var leg in legs)
        {
            leg.Place(positions, rotations, size.Y, firm);
            leg.Drape(positions, rotations, size, follows);
        }
    }

    /// <summary>Puts the feet apart in the picture, or one leg would hide the other.</summary>
    void Spread(Vector3 across)
    {
        const float apart = .56f;
        var (right, left) = (legs[0], legs[1]);
        var seen = Vector3.Dot(right.Ankle - left.Ankle, across);
        var missing = across * (MathF.CopySign(MathF.Max(0, apart - MathF.Abs(seen)), seen) / 2);
        (right.Ankle, left.Ankle) = (right.Ankle + missing, left.Ankle - missing);
    }

    /// <summary>The matrix of a node of the skirt, within the figure; null for any other node.</summary>
    public Matrix? Skirt(int node) => node == legs[0].Cloth ? legs[0].Skirt : node == legs[1].Cloth ? legs[1].Skirt : null;

    sealed class Leg(string side)
    {
        readonly int thigh = Skeleton.Figure.Find("leg" + side), shin = Skeleton.Figure.Find("shin" + side), foot = Skeleton.Figure.Find("foot" + side);
        readonly float aside = side == "R" ? 1 : -1;

        /// <summary>How far the knee is turned outwards.</summary>
        readonly Quaternion outwards = Quaternion.FromAngles(0, side == "R" ? 18 : -18, 0);

        /// <summary>Where its ankle is to be, within the figure.</summary>
        public Vector3 Ankle { get; set; }

        /// <summary>Where in the world the foot stands, and from where it steps.</summary>
        Vector3? stands;
        Vector3 from;
        float stepped = 1;

        public int Cloth { get; } = Skeleton.Figure.Find("hem" + side);
        public Matrix Skirt { get; private set; }
        public bool IsStepping => stepped < 1;

        float Thigh => rests[thigh].Y - rests[shin].Y;
        float Shin => rests[shin].Y - rests[foot].Y;

        /// <summary>How far its clip bends the knee, from 0 to 1. Who strides does so by his clip.</summary>
        public float Bend { get; private set; }

        /// <summary>Finds how the pose has the knee and the ankle.</summary>
        /// <param name="leap">How high the body is in the air, from 0 to 1.</param>
        public void Follow(Vector3[] positions, Quaternion[] rotations, float stretch, float leap)
        {
            const float mostBent = 40;
            Bend = MathF.Min(1, Maths.Angle(rotations[thigh], rotations[shin]) / mostBent);
            // One knee is drawn up, and the other leg trails behind. Under a robe, two drawn up knees would look like standing.
            var (knee, calf) = aside > 0 ? (-38, 62) : (96, 88);
            var (upper, lower) = (rotations[thigh], rotations[shin]);
            if (leap > 0)
            {
                upper = Maths.Blend(upper, rotations[hips] * Quaternion.FromAngles(-knee, 0, 0), leap);
                lower = Maths.Blend(lower, upper * Quaternion.FromAngles(calf, 0, 0), leap);
            }
            Ankle = positions[thigh] - upper * new Vector3(0, Thigh * stretch) - lower * new Vector3(0, Shin * stretch);
        }

        /// <summary>Puts the foot on the ground below there.</summary>
        public void PutDown(Vector3[] positions, Quaternion[] rotations, float firm, bool isFighter)
        {
            const float broad = .05f, wider = 1.3f;
            var way = (Ankle - positions[thigh]) with { Y = 0 };
            if (isFighter)
                way = way * wider + (rotations[hips] * new Vector3(aside * broad, 0)) with { Y = 0 };
            if (way.Length > Reach)
                way *= Reach / way.Length;
            var ground = positions[thigh] + way;
            ground.Y = Maths.Blend(ankle, MathF.Max(ankle, Ankle.Y), Bend);
            Ankle = Maths.Blend(Ankle, ground, firm);
        }

        public void LiftOff() => (stands, stepped) = (null, 1);

        /// <summary>Keeps the foot on its spot, or lets it step to where it is wanted.</summary>
        public void Step(Place place, float height, Vector3[] positions, bool otherSteps, float seconds)
        {
            const float loose = .08f, left = .3f, time = .15f, lifted = .07f;
            var aim = place.ToWorld(Ankle * height);
            var now = stands ?? aim;
            var far = (place.ToLocal(now) / height - Ankle) with { Y = 0 };
            if (stepped >= 1 && (far.Length > loose && !otherSteps || far.Length > left))
                (from, stepped) = (now, 0);
            var rise = 0f;
            if (stepped < 1)
            {
                stepped = MathF.Min(1, stepped + seconds / time);
                now = Maths.Blend(from, aim, Maths.Step(0, 1, stepped));
                rise = lifted * MathF.Sin(stepped * MathF.PI);
            }
            var spot = (place.ToLocal(now) / height) with { Y = Ankle.Y };
            var way = (spot - positions[thigh]) with { Y = 0 };
            if (way.Length > Reach)
                spot -= way * (1 - Reach / way.Length);
            stands = place.ToWorld(spot * height);
            Ankle = spot + new Vector3(0, rise);
        }

        /// <summary>How far the hips must sink for the foot to reach the ground. Fighters bend their knees.</summary>
        public float Sinks(Vector3[] positions, float stretch, bool isFighter)
        {
            const float bent = 1.08f, longest = 1.5f, usual = 1.1f;
            var way = positions[thigh] - Ankle;
            var far = way with { Y = 0 };
            var length = (Thigh + Shin) * stretch * (isFighter ? Maths.Blend(bent, longest, far.Length / Reach) : usual);
            return MathF.Max(0, way.Y - MathF.Sqrt(MathF.Max(.01f, length * length - far.LengthSquared)));
        }

        /// <summary>Bends the knee so that the foot comes where it is wanted.</summary>
        public void Place(Vector3[] positions, Quaternion[] rotations, float stretch, float firm)
        {
            const float heel = 9, stride = .26f;
            var body = rotations[hips] * outwards;
            var down = body * -Vector3.Up;
            var joint = positions[thigh];
            var way = Ankle - joint;
            var far = MathF.Max(way.Length, .05f);
            var longer = MathF.Max(1, far / ((Thigh + Shin) * stretch)) * stretch;
            var (upper, lower) = (Thigh * longer, Shin * longer);
            way /= far;
            var along = (upper * upper - lower * lower + far * far) / (2 * far);
            var ahead = body * Vector3.Forward;
            var knee = joint + way * along + (ahead - way * Vector3.Dot(ahead, way)).Normalized * MathF.Sqrt(MathF.Max(0, upper * upper - along * along));
            rotations[thigh] = Towards(knee - joint);
            rotations[shin] = Towards(Ankle - knee);
            var level = Quaternion.Looking(ahead with { Y = 0 });
            var behind = Maths.Clamp01(Vector3.Dot(joint - Ankle, level * Vector3.Forward) / stride);
            rotations[foot] = Maths.Blend(rotations[shin], level * Quaternion.FromAngles(heel * behind, 0, 0), firm * (1 - Maths.Step(0, .12f, Ankle.Y - ankle) / 2));
            (positions[shin], positions[foot]) = (knee, Ankle + new Vector3(0, .013f * behind * firm));

            Quaternion Towards(Vector3 bone) => Quaternion.Between(down, bone) * body;
        }

        /// <summary>Hangs one half of the skirt over the leg: it goes where the leg goes, the more the lower, and rises on that side.</summary>
        /// <param name="share">How far it goes along.</param>
        public void Drape(Vector3[] positions, Quaternion[] rotations, Vector3 size, float share)
        {
            const float rising = 1.5f;
            var hanging = Matrix.Of(positions[hem] - rotations[hem] * Vector3.Scale(size, rests[hem]), rotations[hem], size);
            var rest = rests[thigh] with { Y = SkirtHem };
            var leg = Maths.Blend(positions[shin], positions[foot], (rests[shin].Y - SkirtHem) / Shin);
            var moved = (leg - hanging.Point(rest)) * share;
            var tilt = Quaternion.Inverse(rotations[hem]) * (moved with { Y = 0 }) * rising;
            var deep = rests[hem].Y - SkirtHem;
            var skirt = hanging;
            skirt.M01 -= moved.X / deep;
            skirt.M11 -= moved.Y / deep;
            skirt.M21 -= moved.Z / deep;
            skirt.M10 += tilt.X;
            skirt.M12 += tilt.Z;
            skirt.M03 += moved.X * rests[hem].Y / deep;
            skirt.M13 += moved.Y * rests[hem].Y / deep - tilt.X * rest.X;
            skirt.M23 += moved.Z * rests[hem].Y / deep;
            Skirt = skirt;
            (positions[Cloth], rotations[Cloth]) = (hanging.Point(rests[Cloth]) + moved / 2, rotations[hem]);
        }
    }
}
