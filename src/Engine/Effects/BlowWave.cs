namespace Engine;

/// <summary>
/// Shows that a figure's blow has landed: one solid stroke leads from its weapon to who is struck, and where they meet stands a small burst, in front of both. All
/// of it has the shape and the colour of the figure's blows. What strikes from afar first flies there.
/// </summary>
public sealed class BlowWave : Renderer
{
    /// <summary>For how many real seconds both stand still, joined by the stroke.</summary>
    public const float Freeze = .18f;

    /// <summary>How fast the stroke then follows its head, and how long the burst stands: until the other has been thrown.</summary>
    const float Vanishing = .05f, Bursting = .26f;

    /// <summary>The share of the picture's height that the burst takes, and its least size for a figure of height 1.</summary>
    const float Broad = .087f, Least = .93f;

    /// <summary>How far outside the other's outline its middle lies.</summary>
    const float Outside = .38f;

    static readonly int hand = Skeleton.Figure.Find("wpR");

    Figure? figure;

    /// <summary>The look whose blows these are, and their drawings.</summary>
    Look? look;
    string stroke = "", burst = "";

    /// <summary>Whether its weapon leaves a bow, which flies with its back ahead.</summary>
    bool isBow;

    /// <summary>What bursts where a blow of its kind lands.</summary>
    public Sprite? Burst
    {
        get
        {
            Choose();
            return Sprite.Find(burst);
        }
    }

    void Choose()
    {
        if (look == figure!.Look)
            return;
        look = figure.Look;
        var kind = look!.Text("blow");
        (stroke, burst, isBow) = ($"effect-stroke-{kind}", $"effect-strike-{kind}", kind is "cut" or "slash" or "gold" or "claw" or "wave");
    }

    /// <summary>
    /// The part of the other's body that is struck, and the way from there to his outline. The burst goes with him if he falls at once, and lies mostly outside, so
    /// that one sees whom it hurts.
    /// </summary>
    Place? struck;
    Vector3 beside;
    Vector3 At => struck!.Position + beside + beside.Normalized * (Outside * scale * MathF.Abs(Place.WorldScale.Y));
    bool isJoined;
    float scale = 1;
    double landedAt = double.NegativeInfinity;

    float Passed => (float)(Time.RealNow - landedAt);

    /// <summary>The real seconds for which the light of a blow flies to somebody whom the weapon doesn't reach.</summary>
    public const float Flight = .25f;

    /// <summary>Where it begins, how high it rises on its way, and when it has left the weapon.</summary>
    Vector3 from;
    float rise;
    double hurledAt = double.NegativeInfinity;

    float Flown => (float)(Time.RealNow - hurledAt) / Flight;

    /// <summary>The hand that leads the weapon.</summary>
    Vector3 Hand => Place.ToWorld(figure!.NodeAt(hand).Position);

    float Size => figure!.Look!.Height * MathF.Abs(Place.WorldScale.Y);

    /// <summary>The spot before his body where the light of a blow leaves him. He may have drawn his weapon far back.</summary>
    public Vector3 Front(Vector3 to)
    {
        const float chest = .5f, arm = .6f;
        var middle = figure!.Standing + Vector3.Up * (chest * Size);
        return middle + (to - middle).Normalized * (arm * Size);
    }

    /// <summary>Sends the light of a blow on its way.</summary>
    public void Hurl(Place struck, Vector3 beside, float rise) =>
        (from, this.struck, this.beside, this.rise, hurledAt) = (Front(struck.Position + beside), struck, beside, rise, Time.RealNow);

    protected internal override void OnCreated() => figure = Object.Get<Figure>();

    /// <param name="struck">The part of the other's body that the blow meets.</param>
    /// <param name="beside">The way from there to where it meets his outline.</param>
    /// <param name="isThrown">Whether one has seen something fly there, so that no stroke leads from the weapon.</param>
    /// <param name="scale">How much larger than usual the burst is, as a factor.</param>
    public void Land(Place struck, Vector3 beside, bool isThrown, float scale = 1) =>
        (this.struck, this.beside, isJoined, this.scale, landedAt, hurledAt) = (struck, beside, !isThrown, scale, Time.RealNow, double.NegativeInfinity);

    /// <summary>Takes away what is seen of the last blow.</summary>
    public void Recall() => hurledAt = landedAt = double.NegativeInfinity;

    internal override (Vector3 Center, float Radius) Bounds => figure && struck && struck!.Object.ActiveInTree && (Passed < Bursting || Flown < 1)
        ? ((Place.Position + At) / 2, Vector3.Distance(Place.Position, At) + Place.WorldScale.Y) : (Place.Position, float.NegativeInfinity);

    internal override void Draw(Batch batch, Camera camera)
    {
        Choose();
        var color = figure!.StrokeColor.WithAlpha(Particles.Opacity);
        if (Flown < 1)
            DrawFlight(batch, camera, color);
        if (Passed >= Bursting)
            return;
        if (isJoined && Passed < Freeze + Vanishing)
            DrawStroke(batch, camera, color);
        DrawBurst(batch, camera, color);
    }

    /// <summary>Draws what flies there. It starts behind whoever stands before the striker, and arrives before the other's body.</summary>
    void DrawFlight(Batch batch, Camera camera, Color color)
    {
        const float tall = 1.35f, thick = .56f, behind = -.4f, before = .5f;
        var (size, share) = (Size, Flown);
        var way = At - from + Vector3.Up * (4 * rise * (1 - 2 * share));
        var sprite = Sprite.Find(stroke);
        var quads = new EffectQuads(camera, sprite, glowsOnly: false, 1, isSolid: true);
        quads.Add(Stance.Flying, Maths.Blend(from, At, share) + Vector3.Up * (4 * rise * share * (1 - share)), Maths.Blend(behind, before, share) * size, isBow ? Vector3.Cross(camera.Place.Forward, way) : way,
            Quaternion.Identity, 0, new Vector2(thick, tall) * size, sprite ? sprite.UV : new(0, 0, 1, 1), color);
        quads.Draw(batch, this);
    }

    /// <summary>
    /// Draws it from the hand along the weapon, or over a long way from before the body. A cut bows below faces, and what comes from behind somebody passes behind
    /// his head.
    /// </summary>
    void DrawStroke(Batch batch, Camera camera, Color color)
    {
        const float shortest = 1.6f, longestCut = 2.2f, thick = .33f, thickest = .5f, front = .3f, behind = -1, deep = .5f;
        var size = Size;
        var way = At - Hand;
        if (way.Length > longestCut * size)
            way = At - Front(At);
        var toViewer = -Vector3.Dot(way, camera.Place.Forward);
        var before = toViewer > deep * size ? behind : front;
        way += camera.Place.Forward * toViewer;
        var length = MathF.Max(way.Length, shortest * size);
        var sprite = Sprite.Find(isBow && length > longestCut * size ? "effect-stroke-thrust" : stroke);
        var picture = sprite ? sprite.UV : new(0, 0, 1, 1);
        if (Vector3.Dot(way, camera.Place.Right) < 0)
            picture = new(picture.Right, picture.Y, -picture.Width, picture.Height);
        var left = length * (1 - Maths.Clamp01((Passed - Freeze) / Vanishing));
        var quads = new EffectQuads(camera, sprite, glowsOnly: false, 1, isSolid: true);
        var nearer = 1 - (before + thickest) * size / Vector3.Distance(camera.Place.Position, At); // It would look longer before the others than it is.
        quads.Add(Stance.Flying, At - way.Normalized * (left / 2), before * size, way, Quaternion.Identity, 0,
            new Vector2(MathF.Min(thick * length, thickest * size), left) * nearer, picture, color);
        quads.Draw(batch, this);
    }

    /// <summary>It springs up larger than it stays, round a bright core while weapon and body meet, and is gone at once instead of fading.</summary>
    void DrawBurst(Batch batch, Camera camera, Color color)
    {
        const float springing = .05f, least = .6f, larger = 1.2f, meeting = .1f, core = .5f, nearer = .05f;
        const float before = 1.4f; // Also before the striker, who may stand nearer.
        var size = MathF.Abs(Place.WorldScale.Y);
        var slope = 2 * MathF.Tan(camera.FieldOfView / 2 * Maths.ToRadians);
        var width = MathF.Max(Broad * slope * Vector3.Dot(At - camera.Place.Position, camera.Place.Forward), Least * size) * scale;
        var grown = Passed < springing ? Maths.Blend(least, larger, Passed / springing)
            : Passed < 2 * springing ? Maths.Blend(larger, 1, Passed / springing - 1) : 1;
        DrawStar(Sprite.Find(burst), before, grown);
        if (Passed < meeting)
            DrawStar(Sprite.Find("effect-strike"), before + nearer, core * grown);

        void DrawStar(Sprite? sprite, float before, float share)
        {
            var quads = new EffectQuads(camera, sprite, glowsOnly: false, 1, isSolid: true);
            quads.Add(Stance.Facing, At, before * size, default, Quaternion.Identity, 0, Vector2.One * (share * width), sprite ? sprite.UV : new(0, 0, 1, 1), color);
            quads.Draw(batch, this);
        }
    }
}
