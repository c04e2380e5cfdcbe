namespace Engine;

/// <summary>A band that the object leaves behind.</summary>
public class Trail : Renderer
{
    struct Point
    {
        public Vector3 Position;
        public double Time;

        /// <summary>Whether the point starts a new strip.</summary>
        public bool Begins;
    }

    Point[] points = new Point[32];
    int count;
    bool begins = true;

    /// <summary>The lifetime of each segment.</summary>
    public float Seconds { get; set; } = .5f;

    /// <summary>The width at the object; <see cref="EndWidth"/> is the width at the tail.</summary>
    public float StartWidth { get; set; } = 1;
    public float EndWidth { get; set; }

    /// <summary>The gradient runs from the object to the tail.</summary>
    public Gradient? Colors { get; set; }

    /// <summary>Takes the place of all <see cref="Colors"/>, which then only say how the trail fades.</summary>
    public Color? Tint { get; set; }

    /// <summary>Stretched from the object to the end; see <see cref="Particles.Sprite"/> for its colours.</summary>
    public Sprite? Sprite { get; set; }
    public bool GlowsOnly { get; set; }
    public bool Emits { get; set; } = true;

    public void Clear() => (count, begins) = (0, true);

    /// <summary>How far a part of this age has drifted.</summary>
    private protected virtual Vector3 Drifted(float age) => Vector3.Zero;

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        Clear();
    }

    internal override (Vector3 Center, float Radius) Bounds => (Place.Position, count > 0 || Emits ? float.PositiveInfinity : float.NegativeInfinity);

    /// <summary>Records the object's position and drops expired points. It is skipped without a window.</summary>
    internal override void OnMotion()
    {
        if (!Window.IsOpen || Time.Delta == 0)
            return;
        var old = 0;
        while (old < count && Time.Now - points[old].Time > Seconds)
            old++;
        if (old > 0)
        {
            count -= old;
            Array.Copy(points, old, points, 0, count);
        }
        if (Emits)
        {
            if (count == points.Length)
                Array.Resize(ref points, count * 2);
            points[count++] = new Point { Position = Place.Position, Time = Time.Now, Begins = begins };
        }
        begins = !Emits;
    }

    internal override void Draw(Batch batch, Camera camera)
    {
        var opacity = Particles.Opacity * Particles.Crowd;
        if (count == 0 || opacity == 0)
            return;
        var scale = MathF.Abs(Place.WorldScale.Y) / 2;
        var quads = new EffectQuads(camera, Sprite, GlowsOnly, count);
        if (Emits)
            points[count - 1].Position = Place.Position; // The object may have moved since the last point was recorded.
        var (lastAt, lastSide, lastPart, lastColor) = (Vector3.Zero, Vector3.Zero, 0f, default(Color32));
        for (var i = count - 1; i >= 0; i--)
        {
            var age = (float)(Time.Now - points[i].Time);
            var part = Math.Min(age / Seconds, 1);
            var at = points[i].Position + Drifted(age);
            var way = points[Math.Min(i + 1, count - 1)].Position - points[Math.Max(i - 1, 0)].Position;
            var side = quads.Side(at, way) * (Maths.Blend(StartWidth, EndWidth, part) * scale);
            var color = Colors?.At(part) ?? Color.White;
            color = (Tint ?? color).WithAlpha(color.A * opacity);
            if (i < count - 1 && !points[i + 1].Begins)
                quads.AddBand(lastAt, at, lastSide, side, lastPart, part, lastColor, color);
            (lastAt, lastSide, lastPart, lastColor) = (at, side, part, color);
        }
        quads.Draw(batch, this);
    }
}
