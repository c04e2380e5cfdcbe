namespace Game;

/// <summary>
/// Shows that a figure's blow has landed: a bow stands along the way of its weapon to who is struck, and behind him it breaks open away from the striker, larger than he
/// is, in a shape of its own. All of it has the colour of the figure's blows, and leaves every face free.
/// </summary>
public sealed class BlowWave : DrawnEffect
{
    /// <summary>For how many real seconds both stand still, joined by the bow.</summary>
    internal const float Stop = .18f;

    /// <summary>How fast the bow then follows the weapon, and how long the burst stands: until the other has been thrown.</summary>
    const float Vanishing = .05f, Bursting = .36f;

    static readonly int hand = Skeleton.Figure.Find("wpR");

    Figure figure = null!;

    /// <summary>The part of the other's body that is struck, and the way from there to his outline. The burst goes with him if he falls at once.</summary>
    Place? struck;
    Vector3 beside;
    Vector3 At => struck!.Position + beside;

    /// <summary>Where the blow leaves the other's body, and which way. Who towers over the striker would hide all that, so there it breaks open before him, down over his body.</summary>
    public (Vector3 At, Vector3 Way) Breaks
    {
        get
        {
            const float down = .6f;
            var leaving = struck!.Position - beside;
            return Towers ? (At, -beside.Normalized - Vector3.Up * down) : (leaving, leaving - Hand);
        }
    }

    bool Towers => height > CharacterRenderer.Towering * Size;
    bool isJoined;

    /// <summary>How tall the other is.</summary>
    float height = 1;

    /// <summary>How heavy the blow was, from 0 to 1.</summary>
    float weight;
    double landedAt = double.NegativeInfinity;

    float Passed => (float)(Time.RealNow - landedAt);

    /// <summary>For how many real seconds a swing lasts before the blow falls and until the weapon stands still, how many frames are remembered, and the steps in each.</summary>
    const float Swinging = .2f, Settling = .06f;
    const int Remembered = 32, Parts = 4;

    /// <summary>Where hand and weapon have been seen, within the figure's object, so that the bow goes with a body that dashes ahead.</summary>
    readonly (Vector3 Hand, Vector3 Blade, double At)[] seen = new (Vector3, Vector3, double)[Remembered];
    int frames;

    /// <summary>The hand that leads the weapon.</summary>
    Vector3 Hand => Place.ToWorld(figure.NodeAt(hand).Position);

    float Size => figure.Look!.Height * MathF.Abs(Place.WorldScale.Y);

    Vector3 Middle => figure.Standing + Vector3.Up * (Chest * Size);

    /// <summary>How high the chest is, for a height of 1.</summary>
    const float Chest = .5f;

    protected override void OnCreated() => figure = Object.Get<Figure>()!;

    protected override void OnLateFrame()
    {
        if (!figure.Look)
            return;
        var (position, rotation) = figure.NodeAt(hand);
        seen[frames++ % Remembered] = (position, rotation * new Vector3(0, 0, figure.Tip * figure.Look.Height), Time.RealNow);
    }

    /// <param name="struck">The part of the other's body that the blow meets.</param>
    /// <param name="beside">The way from there to where it meets his outline.</param>
    /// <param name="isJoined">Whether the weapon itself meets him, so that one sees its bow.</param>
    /// <param name="height">How tall the other is.</param>
    public void Land(Place struck, Vector3 beside, bool isJoined, float height, float weight) =>
        (this.struck, this.beside, this.isJoined, this.height, this.weight, landedAt) = (struck, beside, isJoined, height, weight, Time.RealNow);

    protected override (Vector3 Center, float Radius)? Extent => Passed < Bursting && struck && struck.Object.ActiveInTree
        ? ((Place.Position + At) / 2, Vector3.Distance(Place.Position, At) + Place.WorldScale.Y + height) : null;

    protected override void Draw(Camera camera)
    {
        var color = figure.StrokeColor.WithAlpha(Particles.Opacity);
        if (isJoined && Passed < Stop + Vanishing)
            DrawSwing(camera, color);
        DrawBurst(camera, color);
    }

    /// <summary>
    /// Draws a bow along the last of the way on which the weapon's tip has come, and from there to where it meets the other. A thrust leaves a straight one.
    /// </summary>
    void DrawSwing(Camera camera, Color color)
    {
        const int rows = 4;
        const float broad = .55f, lightest = .7f;
        var way = SwingWay(camera.Place.Forward, stackalloc Vector3[(Remembered + 1) * Parts]);
        if (way.Length < Parts)
            return;
        var length = 0f;
        for (var i = 1; i < way.Length; i++)
            length += Vector3.Distance(way[i - 1], way[i]);
        var quads = new EffectQuads(camera, Sprite.Find("effect-swing"), glowsOnly: false, way.Length * rows, leads: true);
        var middle = way[way.Length / 2];
        var inwards = Vector3.Dot(quads.Side(middle, way[^1] - way[0]), (way[0] + way[^1]) / 2 - middle) < 0 ? -1 : 1;
        var width = inwards * broad / 2 * MathF.Min(Size, length) * Maths.Blend(lightest, 1, weight);
        var gone = Maths.Clamp01((Passed - Stop) / Vanishing);
        var (passed, lastPart, lastSide) = (0f, 0f, Vector3.Zero);
        for (var i = 1; i < way.Length; i++)
        {
            passed += Vector3.Distance(way[i - 1], way[i]);
            var part = passed / length;
            var left = MathF.Max(part - gone, 0) / (1 - gone + .001f);
            // Both ends are points; the broadest place follows the weapon.
            var side = quads.Side(way[i], way[Math.Min(i + 1, way.Length - 1)] - way[i - 1]) * (width * MathF.Sin(MathF.PI * MathF.Min(left * left, 1)));
            quads.AddBand(way[i - 1] + lastSide, way[i] + side, -lastSide, -side, lastPart, part, color, color, rows);
            (lastPart, lastSide) = (part, side);
        }
        Add(quads);
    }

    /// <summary>Writes the way of the tip in small steps, the oldest first. It lies before both bodies, but behind their faces.</summary>
    Span<Vector3> SwingWay(Vector3 away, Span<Vector3> way)
    {
        const int smoothing = 10;
        const float shortest = 1.5f, longest = 3, farthest = 1.2f, still = .02f;
        var (size, count, nearest) = (Size, 0, 0);
        var (toWorld, meets) = (Place.LocalToWorld, Clear(At));
        for (var frame = Math.Max(frames - Remembered, 0) + 1; frame < frames; frame++)
        {
            var (last, next) = (seen[(frame - 1) % Remembered], seen[frame % Remembered]);
            if (last.At < landedAt - Swinging || last.At > landedAt + Settling)
                continue;
            for (var part = 1; part <= Parts; part++)
            {
                var share = part / (float)Parts;
                var blade = Maths.Blend(last.Blade, next.Blade, share).Normalized * next.Blade.Length;
                Add(way, Clear(toWorld.Point(Maths.Blend(last.Hand, next.Hand, share) + blade)));
                if (Vector3.Distance(way[count - 1], meets) < Vector3.Distance(way[nearest], meets))
                    nearest = count - 1;
            }
        }
        if (count == 0)
            return default;
        var gap = Vector3.Distance(way[nearest], meets);
        count = nearest + 1; // What is beyond hasn't met the other.
        for (var (part, from) = (1, way[nearest]); part <= Parts; part++)
            Add(way, Maths.Blend(from, meets, part / (float)Parts));
        var (first, length) = (count - 1, 0f);
        while (first > 0 && length < longest * size)
            length += Vector3.Distance(way[first], way[--first]);
        if (length < shortest * size || gap > farthest * size) // A thrust hardly moves its tip but ahead, and the light of some swings reaches farther than the weapon.
        {
            (first, count) = (0, 4 * Parts);
            var start = Clear(Middle); // The hand may already be beyond.
            start = meets - (meets - start).Normalized * MathF.Max(shortest * size, Vector3.Distance(meets, start) - size / 2);
            for (var i = 0; i < count; i++)
                way[i] = Maths.Blend(start, meets, i / (count - 1f));
        }
        way = way[first..count];
        for (var round = 0; round < smoothing; round++)
            for (var i = 1; i < way.Length - 1; i++)
                way[i] = (way[i - 1] + way[i] * 2 + way[i + 1]) / 4;
        return way;

        Vector3 Clear(Vector3 tip)
        {
            const float before = -.4f, behind = .55f, chin = .7f;
            return tip + away * (Maths.Blend(before, behind, Maths.Step(Chest, chin, (tip.Y - Place.Position.Y) / size)) * size);
        }

        void Add(Span<Vector3> way, Vector3 tip)
        {
            if (count == 0 || Vector3.Distance(way[count - 1], tip) > still * size)
                way[count++] = tip;
        }
    }

    /// <summary>It shoots up from his feet in a flash, larger than it stays, leans the way that the blow goes, and tears as it dissolves.</summary>
    void DrawBurst(Camera camera, Color color)
    {
        const float springing = .05f, least = .5f, larger = 1.15f, lightest = .8f, heaviest = 1.25f, whole = .15f, flash = .5f;
        const float broad = 2.4f, beyond = .3f, feet = .6f, before = .3f, behind = -.9f, lowest = 1.6f, lean = 12; // For a height of 1.
        var grown = Passed < springing ? Maths.Blend(least, larger, Passed / springing)
            : Passed < 2 * springing ? Maths.Blend(larger, 1, Passed / springing - 1) : 1;
        var body = MathF.Min(height, Size);
        var size = broad * body * grown * Maths.BlendFree(lightest, heaviest, weight);
        var (right, up) = (camera.Place.Right, camera.Place.Up);
        var (leaving, way) = Breaks;
        var (ahead, rising) = (Vector3.Dot(way, right), Vector3.Dot(way, up));
        var side = ahead < 0 ? -1 : 1;
        var middle = leaving;
        if (!Towers)
        {
            var foot = struck!.Position + right * (side * beyond * body) - up * (feet * body);
            size = MathF.Min(size, MathF.Max(camera.HeightBelow(1, foot), lowest * body));
            middle = foot + up * (size / 2);
        }
        middle -= right * camera.Excess(middle, size / 2);
        var sprite = Sprite.Find(figure.Look!.Burst);
        var picture = sprite ? sprite.UV : new(0, 0, 1, 1);
        if (side < 0)
            picture = new(picture.Right, picture.Y, -picture.Width, picture.Height);
        var quads = new EffectQuads(camera, sprite, glowsOnly: false, 1, leads: true);
        color = Maths.Blend(color, Color.White, flash * MathF.Max(1 - Passed / springing, 0)).WithAlpha(color.A);
        color = quads.Fade(color, Maths.Clamp01((Passed - whole) / (Bursting - whole)));
        quads.Add(Stance.Facing, middle, (Towers ? before : behind) * height - EffectQuads.OwnRoom * size, default, Quaternion.Identity,
            side * Math.Clamp(MathF.Atan2(rising, MathF.Abs(ahead)) / Maths.ToRadians, -lean, lean), Vector2.One * size, picture, color);
        Add(quads);
    }
}
