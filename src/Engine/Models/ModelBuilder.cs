using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Builds the mesh of a look out of its parts. Each part is a list of shapes, each shape a line of <c>key=value</c>.</summary>
sealed partial class ModelBuilder
{
    readonly ModelParts parts;
    readonly float detail, bulk;
    readonly int hem = Skeleton.Figure.Find("hem"), rightOfHem = Skeleton.Figure.Find("hemR");

    /// <summary>How far the edges of something round may lie inside its true outline.</summary>
    float flat;

    readonly ModelShape mesh = new();
    readonly List<(string Part, int End)> ends = [];
    readonly List<Vector4> lights = [];
    DataLine look;
    BodySurface body = new([[.1f, 0], [.1f, 1]], 1);
    Physique build = Skeleton.Figure.Usual;

    // The current part: the key that chose it and the values shared by its shapes.
    string key = "";
    bool inOtherHand;
    Dictionary<string, string[]> common = [];

    // The current shape.
    DataLine shape = DataLine.Parse("");
    int copy;
    Paint paint = new(Color.White);
    Binding binding;
    Matrix placing, field = Matrix.Identity;

    /// <summary>The root of the thing that is built on a field.</summary>
    Vector3 root;
    float seed, lineWidth, glow, gloss;
    Stuff stuff;

    /// <summary>Where on the clothes a motif is sewn, as angle, height and size; a negative size mirrors it.</summary>
    (float Angle, float Height, float Size)? stitch;

    /// <summary>The angle between the faces round a round shape, which must not show as edges.</summary>
    float widest;

    ModelBuilder(ModelParts parts, DataLine look, float detail) =>
        (this.parts, this.look, this.detail, bulk, flat) = (parts, look, detail, look.Number("w", 1), detail < 1 ? .006f / detail : .0025f);

    public static ModelMesh Figure(ModelParts parts, DataLine look, float detail)
    {
        parts.Check(look);
        var builder = new ModelBuilder(parts, look, detail) { build = BuildOf(look) };
        foreach (var key in parts.Order)
            if (look.Text(key) is { } name and not "none")
            {
                builder.Part(key, ModelParts.PartOf(key, name), inOtherHand: key.EndsWith('2'));
                builder.ends.Add((key, builder.mesh.Indices.Count));
            }
        return builder.Finish(look.Words[0]);
    }

    /// <summary>The proportions of a look.</summary>
    public static Physique BuildOf(DataLine look) => look.Text("build") is { } name and not "none" ? Skeleton.Figure.Builds[name] : Skeleton.Figure.Usual;

    /// <summary>One part alone.</summary>
    /// <param name="key">The key of the look that holds its colours.</param>
    public static ModelMesh Thing(ModelParts parts, DataLine look, string key, string part, float detail)
    {
        var builder = new ModelBuilder(parts, look, detail);
        builder.Part(key, part, inOtherHand: false);
        return builder.Finish(part);
    }

    /// <summary>A rough body on the same nodes, for the shadow on the ground.</summary>
    public static ModelMesh Shadow(ModelParts parts, DataLine look)
    {
        var builder = new ModelBuilder(parts, look, .7f) { flat = .02f, build = BuildOf(look) };
        foreach (var key in parts.Order)
            if (look.Text(key) is { } name and not "none" && parts[ModelParts.PartOf(key, name)][0]["body"] is { } profile)
                builder.Wear(profile);
        builder.Part("", "shadow", inOtherHand: false);
        return builder.Finish(look.Words[0]);
    }

    /// <summary>
    /// Builds a field's scenery as one mesh. Like all models it faces away from the viewer until its object is turned round.
    /// </summary>
    /// <param name="theme">Gives the parts' colours.</param>
    /// <param name="lights">Receives x, z and reach of each part with the key <c>light</c>.</param>
    public static ModelMesh Field(DataLine theme, IEnumerable<FieldThing> things, float detail, List<Vector4> lights)
    {
        var builder = new ModelBuilder(ModelParts.Current, theme, detail);
        var number = 0;
        foreach (var thing in things)
        {
            thing.Line.Inherit(theme);
            builder.look = thing.Line;
            builder.seed += 10;
            builder.field = Matrix.Of(thing.At, Quaternion.FromAngles(0, thing.Turn, 0), Vector3.One * thing.Size);
            builder.root = new(-thing.At.X, Scenery.Depth(number++), thing.At.Z); // Finished models are mirrored.
            builder.Part("", thing.Part, inOtherHand: false);
            builder.ends.Add((thing.Part, builder.mesh.Indices.Count));
        }
        lights.AddRange(builder.lights);
        return builder.Finish(theme.Words[0]);
    }

    ModelMesh Finish(string name)
    {
        if (build != Skeleton.Figure.Usual)
            build.Shape(CollectionsMarshal.AsSpan(mesh.Vertices));
        return new(mesh.Vertices, mesh.Indices, ends) { Name = name, Build = build };
    }

    void Part(string key, string name, bool inOtherHand)
    {
        var lines = parts[name];
        (this.key, this.inOtherHand, common) = (key, inOtherHand, new(lines[0].Values));
        if (lines[0]["body"] is { } profile)
            Wear(profile);
        if (!ModelParts.Fits(look, lines[0]["if"]))
            return;
        if (lines[0].Has("light") && field.Point(Vector3.Zero) is var lamp)
            lights.Add(new(lamp.X, lamp.Z, lines[0].Number("light", 0), 0));
        foreach (var line in lines.Skip(1))
        {
            switch (line.Words[0])
            {
                case "with":
                    foreach (var (name2, value) in line.Values)
                        common[name2] = value;
                    break;
                case "use":
                    Use(line);
                    break;
                case "sew":
                    Sew(line);
                    break;
                default:
                    Shape(line, name);
                    break;
            }
        }
    }

    /// <summary>Builds another part. Things on fields may place it, also several times, with <c>at</c>, <c>size</c> and <c>turn</c>.</summary>
    void Use(DataLine line)
    {
        var keptValues = common;
        var keptField = field;
        foreach (var place in line["at"] ?? ["0,0,0"])
        {
            shape = line;
            common = [];
            field = keptField * Matrix.Of(Point(place), Quaternion.FromAngles(Vector("turn", 0)), Vector("size", 1));
            Part(key, line.Words[1], inOtherHand);
        }
        common = keptValues;
        field = keptField;
    }

    /// <summary>Embroiders the clothes with a part, or with the look's own motif, at each angle, height and size; <c>rep</c> repeats it all round.</summary>
    void Sew(DataLine line)
    {
        var part = line.Words[1] == "motif" ? look.Text("motif") is { } own ? $"motif.{own}" : null : line.Words[1];
        if (part is null || !SuitsSize(line["fine"]))
            return;
        var kept = (key, common);
        var count = (int)line.Number("rep", 1);
        foreach (var place in line["at"]!)
            for (var i = 0; i < count; i++)
            {
                var (angle, height, size) = DataLine.Numbers(place) is [var a, var h, var s] ? (a, h, s) : throw new FormatException();
                stitch = (angle + i * 360f / count, height, size);
                Part("motif", part, inOtherHand: false);
            }
        stitch = null;
        (key, common) = kept;
    }

    void Wear(string[] profile) => body = new(Array.ConvertAll(profile, DataLine.Numbers), bulk);

    void Shape(DataLine line, string part)
    {
        shape = line;
        if (!ModelParts.Fits(look, Value("if")) || !SuitsSize(Value("fine")))
            return;
        try
        {
            var palette = new Palette(parts, look, key, Value("def"));
            for (copy = 0; copy < Number("rep", 1); copy++)
            {
                paint = new Paint(Value, palette, copy);
                Build(line.Words[0], palette, mirrored: false);
                if (Value("mirror") is not null)
                    Build(line.Words[0], palette, mirrored: true);
            }
        }
        catch (Exception e) when (e is FormatException or NullReferenceException or IndexOutOfRangeException)
        {
            throw new InvalidDataException($"{look.Words[0]}, part {part}: a value of this {line.Words[0]} is wrong or missing", e);
        }
    }

    /// <summary>Builds one copy: scaled, turned and moved as a copy, then as a whole, then mirrored.</summary>
    void Build(string kind, Palette palette, bool mirrored)
    {
        mirrored ^= inOtherHand;
        binding = new Binding(look["on"] ?? Value("on") ?? ["root"], mirrored, (int)(seed / 10) % Scenery.Groups);
        (lineWidth, glow, gloss) = (Number("line", 1), Number("glow", 0), Number("gloss", 0));
        (widest, stuff) = (0, StuffOfShape);
        var at = (Value("at") is { } place ? Point(place[0]) : Vector3.Zero) + Vector3.Right * (Number("out", 0) * (bulk - 1));
        placing = Matrix.Of(Vector3.Zero, Quaternion.Identity, new Vector3(mirrored ? -1 : 1, 1, 1))
            * Matrix.Of(at, Quaternion.FromAngles(Vector("turn", 0)), Vector("size", 1))
            * Matrix.Of(Vector("step", 0) * copy, Quaternion.FromAngles(Vector("spin", 0) * copy), Vector3.One * MathF.Pow(Number("grow", 1), copy));
        switch (kind)
        {
            case "ball": Ball(palette); break;
            case "box": Box(); break;
            case "lathe": Lathe(); break;
            case "tube": Tube(); break;
            case "hoop": Hoop(); break;
            case "strand": Strand(palette); break;
            case "shell": Shell(); break;
            case "patch": Patch(palette); break;
            case "stripe": Stripe(palette); break;
            case "roof": Roof(palette); break;
            default: throw new InvalidDataException($"There is no shape \"{kind}\"");
        }
    }

    // A shape's own values win over those of its part.
    string[]? Value(string key) => shape[key] ?? common.GetValueOrDefault(key);

    /// <summary>Whether something belongs to models of this size: 1 stands for large ones, whose details would flicker in a crowd, and 0 for small ones.</summary>
    bool SuitsSize(string[]? fine) => fine is null || fine[0] == "1" == detail >= Look.Near;

    /// <summary>Whether locks, folds and curves are as round as in a figure that fills the picture.</summary>
    bool IsFine => detail >= Look.Finest;

    /// <summary>Whether the model is seen from afar. Its few faces meet at wider angles, which must not show as edges.</summary>
    bool IsCoarse => detail < .8f;

    float Number(string key, float otherwise, int place = 0) =>
        Value(key) is { } all && all.Length > place ? DataLine.Number(all[place]) : otherwise;

    float[] Numbers(string key, params float[] otherwise) => Value(key) is { } all ? DataLine.Numbers(all[0]) : otherwise;

    float[][] Rows(string key) => Array.ConvertAll(Value(key)!, DataLine.Numbers);

    Vector3 Vector(string key, float otherwise) => Numbers(key, otherwise) is [var x, var y, var z] ? new(x, y, z) : Vector3.One * Numbers(key, otherwise)[0];

    /// <summary>Returns a shape's segment count, reduced at lower detail.</summary>
    int Pieces(string key, int otherwise, int least)
    {
        var pieces = (int)Number(key, otherwise);
        return Math.Max(Math.Min(pieces, least), (int)MathF.Round(pieces * detail));
    }

    /// <summary>Returns how many corners something round has: as many as its size needs to look round.</summary>
    /// <param name="round">With fewer segments than this, it is meant to have corners.</param>
    int Corners(int otherwise, int least, int round, float radius)
    {
        var asked = Number("n", otherwise);
        if (asked < 7)
            return (int)asked;
        var pieces = Pieces("n", otherwise, least);
        if (asked < round)
            return pieces;
        pieces = Math.Max(pieces, (int)MathF.Ceiling(MathF.PI / MathF.Acos(1 - MathF.Min(1, flat / MathF.Max(radius, flat)))));
        widest = 360f / pieces + 2;
        return pieces;
    }

    /// <summary>The sum of points: x,y,z, a node's name, @yaw,pitch,lift on the head or &amp;angle,height,lift on the body.</summary>
    Vector3 Point(string text)
    {
        var sum = Vector3.Zero;
        foreach (var part in text.Split('+'))
        {
            if (char.IsLetter(part[0]))
            {
                var rest = Skeleton.Figure.Rests[Skeleton.Figure.Find(part)];
                sum += new Vector3(-rest.X, rest.Y, rest.Z);
                continue;
            }
            var n = DataLine.Numbers(part.TrimStart('@', '&'));
            sum += part[0] switch
            {
                '@' => HeadSurface.Point(n[0], n[1], n[2]),
                '&' => body.Point(n[0], n[1], n[2]),
                _ when Value("wide") is not null => new Vector3(n[0] * bulk, n[1], n[2] * bulk),
                _ => new Vector3(n[0], n[1], n[2]),
            };
        }
        return sum;
    }

    /// <summary>Transforms and adds a vertex of the current shape.</summary>
    int Add(Vector3 point, Color color, float lineWidth)
    {
        point = placing.Point(point);
        var shine = gloss * color.A;
        color = paint.Tinted(color, point);
        var (first, second, weight) = binding.At(point);
        var left = 0f;
        if (root.Y <= 0 && second == hem)
            (second, left) = (rightOfHem, Maths.Step(-Crotch, Crotch, point.X));
        mesh.Add(new ModelVertex
        {
            Position = field.Point(point), LineWidth = lineWidth, FirstNode = first, SecondNode = second, Weight = weight,
            Glow = glow, Color = color.WithAlpha(shine),
            Root = root.Y > 0 ? root : new(Layer(point, first, second, weight), -(float)stuff, left),
        });
        return mesh.Count - 1;
    }

    Stuff StuffOfShape => Value("locks") is not null ? Stuff.Hair
        : Value("folds") is not null ? Stuff.Cloth
        : Value("hollow") is not null ? Stuff.Sleeve
        : Stuff.Plain;

    /// <summary>How far from the middle of a skirt the cloth belongs to one leg alone.</summary>
    const float Crotch = .11f;

    /// <summary>
    /// How far a point belongs to the head of a figure, which is drawn before the body, or -1 for a tail, which is drawn behind it. Hair that falls below the
    /// chin goes with the body, or it would look like a beard. The locks beside a face stay whole before it.
    /// </summary>
    float Layer(Vector3 point, int first, int second, float weight)
    {
        const float neck = .70f, chin = .80f;
        return key switch
        {
            "tails" when first > 0 => -1,
            "beard" or "fringe" => 1,
            _ => Skeleton.Figure.GoesWithHead(first) ? Maths.Clamp01((build.HeightByHead(point, first, second, weight) - neck) / (chin - neck)) : 0,
        };
    }

    void Close(Vector3? outwards = null) =>
        mesh.Finish(outwards, MathF.Max(Number("crease", IsCoarse ? 80 : 50), widest), Number("bend", 0), alike: IsCoarse ? 25 : 2,
            Value("covered") is null ? null : Above(Rows("covered")));

    /// <summary>Tells which points lie above a line round the head.</summary>
    static Predicate<Vector3> Above(float[][] line) => point => HeadSurface.AnglesOf(point) is var (yaw, pitch) && pitch > PitchAt(line, yaw);
}
