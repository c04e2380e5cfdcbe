namespace Game;

/// <summary>
/// A dragon that winds round somebody, as the viewer sees it. Its neck passes behind his back, and its head looks out beside his. One picture of scales is laid along the
/// whole body, so that they follow each bend.
/// </summary>
public sealed class Serpent : DrawnEffect
{
    /// <summary>The shares of the body's picture between which it repeats itself, and the pieces into which that part is cut.</summary>
    const float Start = .125f, Repeated = .75f;
    const int Pieces = 6, MostPieces = 128;

    /// <summary>Seconds in which it swims up, and in which its mouth opens.</summary>
    const float Rising = .3f, Opening = .12f;

    static readonly Color shade = new(.88f, .68f, .66f);
    static readonly (Vector2 At, Vector2 Out, float Half, float Picture)[] spine = new (Vector2, Vector2, float, float)[MostPieces + 1];

    /// <summary>For how long it flies, and the parts into which its way is cut.</summary>
    const float Flying = 1.25f;
    const int Steps = 24;

    /// <summary>The way that it flies, from its tail over its nape to beyond the picture, and how long it is up to the nape and on the whole.</summary>
    readonly List<(Vector2 At, float Far)> way = [];
    float napeAt;
    double leftAt;

    double since, sinceReal;
    float open;
    double seen;

    public Sprite? Body { get; set; }

    /// <summary>It looks to the right.</summary>
    public Sprite? Head { get; set; }

    /// <summary>As large as the head's picture, with the hinge in the middle.</summary>
    public Sprite? Jaw { get; set; }

    /// <summary>How tall the one is whom it guards.</summary>
    public float Size { get; set; } = 1.4f;

    /// <summary>1 if its head is to his right, as the viewer sees it, and -1 if it is to his left.</summary>
    public float Side { get; set; } = 1;

    /// <summary>How far behind him it is. It looks as large there.</summary>
    public float Behind { get; set; } = 1;

    public bool Roars { get; set; }

    /// <summary>Whether it has left the one whom it guards.</summary>
    public bool Flies => way.Count > 0;

    /// <summary>Lets it uncoil and rush past all these, and then out of the picture.</summary>
    public void Fly(Camera camera, List<Vector3> goals)
    {
        var view = camera.Place;
        var depth = Vector3.Dot(Place.Position - view.Position, view.Forward);
        var count = Wind(Nape(0), (float)(Time.Now - since), 1);
        for (var i = count; i >= 0; i--)
            Add(spine[i].At);
        napeAt = way[^1].Far;
        List<Vector2> points = [spine[1].At, spine[0].At];
        while (goals.Count > 0)
        {
            var last = points[^1];
            var next = goals.MinBy(goal => (Seen(goal) - last).LengthSquared);
            goals.Remove(next);
            points.Add(Seen(next));
        }
        const float wave = 2.2f, bow = .45f;
        var (end, leaves) = (points[^1], (points[^1] - points[^2]).Normalized);
        leaves = new Vector2(leaves.X, MathF.Abs(leaves.Y) + 1).Normalized;
        for (var i = 1; i <= 5; i++) // In waves. A straight tail would look like a blade.
            points.Add(end + leaves * (i * wave) + new Vector2(leaves.Y, -leaves.X) * (i % 2 == 0 ? bow : -bow));
        for (var i = 1; i < points.Count - 2; i++)
            for (var step = 1; step <= Steps; step++)
                Add(Bent(points[i - 1], points[i], points[i + 1], points[i + 2], (float)step / Steps));
        leftAt = Time.Now;

        void Add(Vector2 at) => way.Add((at, way.Count == 0 ? 0 : way[^1].Far + (at - way[^1].At).Length));

        // Where the viewer sees a point, in the axes of the one whom it guards.
        Vector2 Seen(Vector3 at)
        {
            at -= view.Position;
            at = at * (depth / MathF.Max(Vector3.Dot(at, view.Forward), 1)) + view.Position - Place.Position;
            return new Vector2(Vector3.Dot(at, view.Right) * Side, Vector3.Dot(at, view.Up)) / Size;
        }
    }

    /// <summary>A point of a smooth way from b to c.</summary>
    static Vector2 Bent(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t) =>
        (b * 2 + (c - a) * t + (a * 2 - b * 5 + c * 4 - d) * (t * t) + (b * 3 - a - c * 3 + d) * (t * t * t)) * .5f;

    /// <summary>Lays the spine along its way.</summary>
    static int Follow(List<(Vector2 At, float Far)> way, float head, float length)
    {
        var (far, picture, at) = (head, 0, way.Count - 1);
        for (var i = 0; ; i++)
        {
            while (at > 1 && way[at - 1].Far > far)
                at--;
            var (from, to) = (way[at - 1], way[at]);
            var along = (to.At - from.At).Normalized * -1;
            var part = (head - far) / length;
            var half = HalfAt(part);
            spine[i] = (Maths.Blend(from.At, to.At, (far - from.Far) / MathF.Max(to.Far - from.Far, .001f)), new(along.Y, -along.X), half, Start + Repeated * picture / Pieces);
            if (i == MostPieces || part >= 1 || far <= 0)
                return i;
            picture = (picture + 1) % Pieces;
            far -= MathF.Max(half, Least) * 2 * 1.5f / Pieces;
        }
    }

    const float Least = .05f;

    /// <summary>Half its breadth at a share of its length. It ends in a point.</summary>
    static float HalfAt(float part) => Maths.Blend(.175f, .01f, part * part) * (.8f + .2f * MathF.Min(1, part * 8));

    Vector2 Nape(float nod) => new(.37f + .05f * open, .84f + .015f * nod);

    protected override void OnEnabled()
    {
        (since, sinceReal, seen, open) = (Time.Now, Time.RealNow, Time.Now, 0);
        way.Clear();
    }

    protected override (Vector3 Center, float Radius)? Extent => (Place.Position, Flies ? float.PositiveInfinity : Size * 2 + Behind);

    protected override void Draw(Camera camera)
    {
        const float large = .8f; // The breadth of the head's picture.
        const float atOnce = .45f; // The share of the body that is seen from the first moment, or its head would float in the air.
        var age = (float)(Time.Now - since);
        open = Maths.MoveTowards(open, Roars ? 1 : 0, (float)(Time.Now - seen) / Opening);
        seen = Time.Now;
        var view = camera.Place;
        var farther = 1 + Behind / MathF.Max(Vector3.Distance(view.Position, Place.Position), 1);
        var risen = Maths.Clamp01((float)(Time.RealNow - sinceReal) / Rising); // Time almost stands still as it comes.
        risen = 1 - (1 - risen) * (1 - risen) * (1 - atOnce);

        // Its head rises over those who stand beside him, and reaches out as it roars.
        var nod = MathF.Sin(age * 2.6f);
        var nape = Nape(nod);
        // Where it has no room beside his face, it looks out over his shoulder, above his crown.
        var missing = Flies ? 0 : Outside(nape.X + large * .75f);
        nape += new Vector2(-missing, MathF.Min(missing * 3, .24f));
        var count = 0;
        var heads = 0f;
        if (Flies)
        {
            var gone = Maths.Clamp01((float)(Time.Now - leftAt) / Flying);
            count = Follow(way, Maths.Blend(napeAt, way[^1].Far, gone * (.4f + .6f * gone)), napeAt);
            nape = spine[0].At;
            heads = MathF.Atan2(-spine[0].Out.X, spine[0].Out.Y);
        }
        else
            count = Wind(nape, age, risen);
        var quads = new EffectQuads(camera, Body, glowsOnly: false, count);
        for (var i = count; i > 0; i--) // The neck lies over the tail.
        {
            var (a, b) = (spine[i - 1], spine[i]);
            quads.AddBand(At(a.At), At(b.At), Way(a.Out * a.Half, a.At), Way(b.Out * b.Half, b.At), a.Picture, a.Picture + Repeated / Pieces, Lit(a.Out), Lit(b.Out));
        }
        Add(quads);

        const float most = 24, usual = 5; // Its jaw opens by so many degrees.
        var upright = MathF.Cos(heads) < 0 ? -1 : 1; // It never flies head down.
        var turn = heads + (4 * nod + 9 * open) * upright * Maths.ToRadians;
        DrawPart(Jaw, new(-.02f, -.09f), turn - (usual + (most - usual) * open) * upright * Maths.ToRadians);
        DrawPart(Head, default, turn);

        // Both are given by where the middle of their picture lies from that of the head, in breadths of it.
        void DrawPart(Sprite? sprite, Vector2 middle, float angle)
        {
            var size = large * (.6f + .4f * risen);
            var (ahead, up) = (Turned(new(size, 0), angle), Turned(new(0, size * .425f * upright), angle));
            var at = nape + Turned((new Vector2(.2f, .03f) + middle) * new Vector2(size, size * upright), turn);
            var part = new EffectQuads(camera, sprite, glowsOnly: false, 1);
            part.AddBand(At(at - ahead / 2), At(at + ahead / 2), Way(up, at - ahead / 2), Way(up, at + ahead / 2), 0, 1, Color.White, Color.White);
            Add(part);
        }

        // How far its snout would reach over the picture's edge.
        float Outside(float reach)
        {
            const float edge = .02f;
            var (near, far) = (camera.WorldToViewport(At(new(0, nape.Y))).X, camera.WorldToViewport(At(new(reach, nape.Y))).X);
            var over = MathF.Max(edge - far, far - 1 + edge);
            return over > 0 ? over * reach / MathF.Abs(far - near) : 0;
        }

        Vector3 From(Vector2 at) => Place.Position + (view.Right * (at.X * Side) + view.Up * at.Y) * Size - view.Position;
        Vector3 At(Vector2 at) => view.Position + From(at) * Far(at);
        Vector3 Way(Vector2 way, Vector2 at) => (view.Right * (way.X * Side) + view.Up * way.Y) * (Size * Far(at));

        // Over the ground before the one whom it guards it comes nearer, or it would fly below it.
        float Far(Vector2 at)
        {
            const float low = .4f;
            var down = -From(at).Y;
            return Flies && down > 0 ? MathF.Min(farther, (view.Position.Y - Place.Position.Y - low) / down) : farther;
        }

        // Light falls from the upper left of the picture.
        Color32 Lit(Vector2 back) => Maths.Blend(shade, Color.White, Maths.Clamp01(.62f + .5f * (back.Y * .8f - back.X * Side * .6f)));
    }

    static Vector2 Turned(Vector2 way, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new(way.X * cos - way.Y * sin, way.X * sin + way.Y * cos);
    }

    /// <summary>Lays the spine from the nape over his shoulders and round his feet. Waves run along it to the tail.</summary>
    static int Wind(Vector2 nape, float age, float risen)
    {
        const float around = 395, from = 52;
        var middle = new Vector2(0, .36f);
        var (part, picture) = (0f, 0);
        for (var i = 0; ; i++)
        {
            var at = Point(part);
            var along = (Point(part + .01f) - at).Normalized;
            var half = HalfAt(part / risen);
            spine[i] = (at, new(along.Y, -along.X), half, Start + Repeated * picture / Pieces);
            if (i == MostPieces || part >= risen)
                return i;
            picture = (picture + 1) % Pieces;
            part += MathF.Max(half, Least) * 2 * 1.5f / Pieces / 4.7f; // The scales grow smaller with the body.
        }

        Vector2 Point(float part)
        {
            var (sin, cos) = MathF.SinCos((from + around * part) * Maths.ToRadians);
            var wide = Maths.Blend(.45f, .72f, MathF.Min(1, part * 2.4f)) + .04f * part * MathF.Sin(part * 26 - age * 5);
            var round = middle + new Vector2(cos * wide, sin * wide * .88f);
            var free = MathF.Min(1, part * 7);
            return Maths.Blend(nape, round, free * free * (3 - 2 * free));
        }
    }
}
