namespace Engine;

/// <summary>
/// A dragon that winds round somebody, as the viewer sees it. Its neck passes behind his back, and its head looks out beside his. One picture of scales is laid along the
/// whole body, so that they follow each bend.
/// </summary>
public sealed class Serpent : Renderer
{
    /// <summary>The shares of the body's picture between which it repeats itself, and the pieces into which that part is cut.</summary>
    const float Start = .125f, Repeated = .75f;
    const int Pieces = 6, MostPieces = 128;

    /// <summary>Seconds in which it swims up, and in which its mouth opens.</summary>
    const float Rising = .3f, Opening = .12f;

    static readonly Color shade = new(.88f, .68f, .66f);
    static readonly (Vector2 At, Vector2 Out, float Half, float Picture)[] spine = new (Vector2, Vector2, float, float)[MostPieces + 1];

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

    internal override void OnSwitched(bool on)
    {
        base.OnSwitched(on);
        (since, sinceReal, seen, open) = (Time.Now, Time.RealNow, Time.Now, 0);
    }

    internal override (Vector3 Center, float Radius) Bounds => (Place.Position, Size * 2 + Behind);

    internal override void Draw(Batch batch, Camera camera)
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
        var nape = new Vector2(.37f + .05f * open, .84f + .015f * nod);
        // Where it has no room beside his face, it looks out over his shoulder, above his crown.
        var missing = Outside(nape.X + large * .75f);
        nape += new Vector2(-missing, MathF.Min(missing * 3, .24f));
        var count = Wind(nape, age, risen);
        var quads = new EffectQuads(camera, Body, glowsOnly: false, count);
        for (var i = count; i > 0; i--) // The neck lies over the tail.
        {
            var (a, b) = (spine[i - 1], spine[i]);
            quads.AddBand(At(a.At), At(b.At), Way(a.Out * a.Half), Way(b.Out * b.Half), a.Picture, a.Picture + Repeated / Pieces, Lit(a.Out), Lit(b.Out));
        }
        quads.Draw(batch, this);

        const float most = 24, usual = 5; // Its jaw opens by so many degrees.
        var turn = (4 * nod + 9 * open) * Maths.ToRadians;
        DrawPart(Jaw, new(-.02f, -.09f), turn - (usual + (most - usual) * open) * Maths.ToRadians);
        DrawPart(Head, default, turn);

        // Both are given by where the middle of their picture lies from that of the head, in breadths of it.
        void DrawPart(Sprite? sprite, Vector2 middle, float angle)
        {
            var size = large * (.6f + .4f * risen);
            var (ahead, up) = (Turned(new(size, 0), angle), Turned(new(0, size * .425f), angle));
            var at = nape + Turned(new Vector2(.2f, .03f) * size + middle * size, turn);
            var part = new EffectQuads(camera, sprite, glowsOnly: false, 1);
            part.AddBand(At(at - ahead / 2), At(at + ahead / 2), Way(up), Way(up), 0, 1, Color.White, Color.White);
            part.Draw(batch, this);
        }

        // How far its snout would reach over the picture's edge.
        float Outside(float reach)
        {
            const float edge = .02f;
            var (near, far) = (camera.WorldToViewport(At(new(0, nape.Y))).X, camera.WorldToViewport(At(new(reach, nape.Y))).X);
            var over = MathF.Max(edge - far, far - 1 + edge);
            return over > 0 ? over * reach / MathF.Abs(far - near) : 0;
        }

        Vector3 At(Vector2 at) => view.Position + (Place.Position + (view.Right * (at.X * Side) + view.Up * at.Y) * Size - view.Position) * farther;
        Vector3 Way(Vector2 way) => (view.Right * (way.X * Side) + view.Up * way.Y) * (Size * farther);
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
        const float around = 395, from = 52, thick = .175f, thin = .015f, least = .05f;
        var middle = new Vector2(0, .36f);
        var (part, picture) = (0f, 0);
        for (var i = 0; ; i++)
        {
            var at = Point(part);
            var along = (Point(part + .01f) - at).Normalized;
            var half = Maths.Blend(thick, thin, part * part) * (.8f + .2f * MathF.Min(1, part * 8));
            spine[i] = (at, new(along.Y, -along.X), half, Start + Repeated * picture / Pieces);
            if (i == MostPieces || part >= risen)
                return i;
            picture = (picture + 1) % Pieces;
            part += MathF.Max(half, least) * 2 * 1.5f / Pieces / 4.7f; // The scales grow smaller with the body.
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
