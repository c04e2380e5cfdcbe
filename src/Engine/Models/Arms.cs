namespace Engine;

/// <summary>Leads arms round the chest. Where a body is turned back to its viewer or thrown about, they would run through it, and a hand would grow out of the clothes.</summary>
static class Arms
{
    static readonly int chest = Skeleton.Figure.Find("chest");
    static readonly Arm[] arms = [new("R"), new("L")];

    readonly record struct Arm(int Upper, int Lower, int Cuff, int Weapon)
    {
        public Arm(string side) : this(Find("arm", side), Find("fore", side), Find("cuff", side), Find("wp", side)) { }

        static int Find(string part, string side) => Skeleton.Figure.Find(part + side);
    }

    public static void KeepOutside(Vector3[] positions, Quaternion[] rotations)
    {
        // In parts of the figure's height: how far a forearm stays from the middle of the chest, and the heights above its waist between which raised arms are free.
        const float room = .2f, low = .14f, high = .26f, ahead = .06f;
        var (waist, body) = (positions[chest], rotations[chest]);
        var toBody = Quaternion.Inverse(body);
        foreach (var (upper, lower, cuff, weapon) in arms)
        {
            var (elbow, hand) = (toBody * (positions[lower] - waist), toBody * (positions[weapon] - waist));
            var way = (hand - elbow) with { Y = 0 };
            var nearest = Maths.Blend(elbow, hand, -Vector3.Dot(elbow, way) / (way.LengthSquared + .0001f));
            var flat = nearest with { Y = 0 };
            var missing = (room - flat.Length) * Maths.Step(high, low, nearest.Y);
            if (missing <= 0)
                continue;
            var aside = body * ((flat + Vector3.Forward * ahead).Normalized * missing);
            var (shoulder, before, held) = (positions[upper], positions[lower], positions[weapon]);
            var turn = Quaternion.Between(before - shoulder, before + aside - shoulder);
            rotations[upper] = turn * rotations[upper];
            positions[lower] = shoulder + turn * (before - shoulder);
            turn = Quaternion.Between(held - before, held + aside - positions[lower]);
            rotations[lower] = turn * rotations[lower];
            rotations[cuff] = turn * rotations[cuff];
            positions[cuff] = positions[lower] + turn * (positions[cuff] - before);
            positions[weapon] = positions[lower] + turn * (held - before); // It still points at the foe.
        }
    }
}
