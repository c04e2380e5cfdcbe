namespace Engine;

/// <summary>
/// Shows that a figure's blow has landed: a stroke leads from its weapon to who is struck, light flashes where they meet, and behind him it breaks open away from the
/// striker. All of it has the shape and the colour of the figure's blows, and leaves every face free. What strikes from afar first flies there.
/// </summary>
public sealed class BlowWave : Renderer
{
    /// <summary>For how many real seconds both stand still, joined by the stroke.</summary>
    public const float Freeze = .18f;

    /// <summary>How fast the stroke then follows its head, and how long the burst stands: until the other has been thrown.</summary>
    const float Vanishing = .05f, Bursting = .26f;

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

    /// <summary>The part of the other's body that is struck, and the way from there to his outline. The burst goes with him if he falls at once.</summary>
    Place? struck;
    Vector3 beside;
    Vector3 At => struck!.Position + beside;
    bool isJoined;

    /// <summary>How tall the other is.</summary>
    float height = 1;

    /// <summary>How hard the blow was, from 0 to 1, if one knows. One that kills is shown as the hardest.</summary>
    float? weight;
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
        (from, this.struck, this.beside, this.rise, weight, hurledAt) = (Front(struck.Position + beside), struck, beside, rise, null, Time.RealNow);

    protected internal override void OnCreated() => figure = Object.Get<Figure>();

    /// <param name="struck">The part of the other's body that the blow meets.</param>
    /// <param name="beside">The way from there to where it meets his outline.</param>
    /// <param name="isThrown">Whether one has seen something fly there, so that no stroke leads from the weapon.</param>
    /// <param name="height">How tall the other is.</param>
    public void Land(Place struck, Vector3 beside, bool isThrown, float height) =>
        (this.struck, this.beside, isJoined, this.height, weight, landedAt, hurledAt) =
            (struck, beside, !isThrown, height, double.IsFinite(hurledAt) ? weight : null, Time.RealNow, double.NegativeInfinity);

    /// <summary>Makes the burst as large as the first hit of the blow is hard.</summary>
    public void Weigh(float hit) => weight ??= hit;

    /// <summary>Takes away what is seen of the last blow.</summary>
    public void Recall() => hurledAt = landedAt = double.NegativeInfinity;

    internal override (Vector3 Center, float Radius) Bounds => figure && struck && struck!.Object.ActiveInTree && (Passed < Bursting || Flown < 1)
        ? ((Place.Position + At) / 2, Vector3.Distance(Place.Position, At) + Place.WorldScale.Y + height) : (Place.Position, float.NegativeInfinity);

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
        var quads = new EffectQuads(camera, sprite, glowsOnly: false, 1, leads: true);
        quads.Add(Stance.Flying, Maths.Blend(from, At, share) + Vector3.Up * (4 * rise * share * (1 - share)), Maths.Blend(behind, before, share) * size, isBow ? Vector3.Cross(camera.Place.Forward, way) : way,
            Quaternion.Identity, 0, new Vector2(thick, tall) * size, sprite ? sprite.UV : new(0, 0, 1, 1), color);
        quads.Draw(batch, this);
    }

    /// <summary>Draws it from the hand along the weapon, or over a long way from before the body. It lies halfway between both, behind all who stand before it.</summary>
    void DrawStroke(Batch batch, Camera camera, Color color)
    {
        const float shortest = 1.6f, longestCut = 2.2f, thick = .33f, thickest = .5f;
        var size = Size;
        var way = At - Hand;
        if (way.Length > longestCut * size)
            way = At - Front(At);
        var before = Vector3.Dot(way, camera.Place.Forward);
        way -= camera.Place.Forward * before;
        before /= 2;
        var length = MathF.Max(way.Length, shortest * size);
        var sprite = Sprite.Find(isBow && length > longestCut * size ? "effect-stroke-thrust" : stroke);
        var picture = sprite ? sprite.UV : new(0, 0, 1, 1);
        if (Vector3.Dot(way, camera.Place.Right) < 0)
            picture = new(picture.Right, picture.Y, -picture.Width, picture.Height);
        var left = length * (1 - Maths.Clamp01((Passed - Freeze) / Vanishing));
        var quads = new EffectQuads(camera, sprite, glowsOnly: false, 1, leads: true);
        var nearer = 1 - before / Vector3.Distance(camera.Place.Position, At); // It would look longer before the others than it is.
        var broad = MathF.Min(thick * length, thickest * size) * nearer;
        quads.Add(Stance.Flying, At - way.Normalized * (left / 2), before - EffectQuads.OwnRoom * broad, way, Quaternion.Identity, 0, new(broad, left * nearer), picture, color);
        quads.Draw(batch, this);
    }

    /// <summary>
    /// It springs up larger than it stays, behind the body where the blow would leave it, and is gone at once instead of fading. While weapon and body meet, a core
    /// flashes there.
    /// </summary>
    void DrawBurst(Batch batch, Camera camera, Color color)
    {
        const float springing = .05f, least = .6f, larger = 1.2f, meeting = .1f;
        const float lightest = .75f, broad = 2.2f, core = .55f, before = .3f, behind = -.9f; // For a height of 1.
        var grown = Passed < springing ? Maths.Blend(least, larger, Passed / springing)
            : Passed < 2 * springing ? Maths.Blend(larger, 1, Passed / springing - 1) : 1;
        grown *= Maths.Blend(lightest, 1, weight ?? 1);
        var leaving = struck!.Position - beside;
        var way = leaving - Hand;
        DrawStar(Sprite.Find(burst), leaving, behind * height, broad);
        if (Passed < meeting)
            DrawStar(Sprite.Find("effect-strike"), At, before * height, core);

        void DrawStar(Sprite? sprite, Vector3 at, float before, float share)
        {
            var width = grown * share * MathF.Min(height, Size);
            var quads = new EffectQuads(camera, sprite, glowsOnly: false, 1, leads: true);
            quads.Add(Stance.Flying, at, before - EffectQuads.OwnRoom * width, way, Quaternion.Identity, 0, Vector2.One * width, sprite ? sprite.UV : new(0, 0, 1, 1), color);
            quads.Draw(batch, this);
        }
    }
}
